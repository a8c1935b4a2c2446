/*
 * Draws an appointment's title, time and place over a faint calendar picture, with a status bar at
 * the edge. The status goes through `useAppointmentStatusBar`, which decides whether the bar is
 * solid or striped. The same hook measures the text area through `onContentLayout` and feeds the
 * height back into the bar, so a striped bar gets its stripes only after the first layout. Presses
 * are left to `CardMainArea`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { CardMainArea } from '../cards/CardMainArea';
import { Icon, type IconName } from '../icons/Icon';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { AppointmentStatusBar } from './AppointmentStatusBar';
import { useAppointmentStatusBar } from './useAppointmentStatusBar';

interface Props {
  title: string;
  /** The date and time. */
  subtitle2?: string;
  /** The location, which is shown only if `subtitleIcon` is set. */
  subtitle?: string;
  /**
   * Without an icon the location is dropped, even if `subtitle` has a text.
   */
  subtitleIcon?: IconName;
  /**
   * Compared in lower case with the confirmed status. Any other value gives a striped bar.
   */
  status: string;
  onPress: () => void;
  isPressed?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** One appointment as a card of its own. */
export function Card2Appointment({
  title,
  subtitle2,
  subtitle,
  subtitleIcon,
  status,
  onPress,
  isPressed,
  style,
  testID = 'Card2Appointment',
}: Props) {
  const styles = useStylesContext().styles.cards.card2Appointment;
  // The bar is 12 points higher than the content. With content of 84 points, `containerHeight` is
  // 96, which gives 96 / 8 + 2 = 14 stripes, the last one starting at 104. Only the first height
  // other than zero counts, so later growth of the content adds no stripes.
  const { bar, onContentLayout } = useAppointmentStatusBar(status, 12);
  // The order of the children matters: the picture comes first, so that the bar and the texts are
  // painted over it. The light theme wraps the bar alone, because the bar reads its color from the
  // theme context, while the other parts get theirs from `styles`.
  return (
    <View {...injectTestId(testID)} style={[styles.container, styles.shadow, style]}>
      <CardMainArea styles={styles} onPress={onPress} isPressed={isPressed}>
        <View style={styles.contentAndImageContainer}>
          <Icon name="calendar" color={PICTURE_COLOR} style={[layout.picture, styles.backgroundImage]} />
          <LightSurfaceThemeProvider>
            <AppointmentStatusBar {...bar} style={styles.barSection} testID={testID} />
          </LightSurfaceThemeProvider>
          <View onLayout={onContentLayout} style={layout.content}>
            <View style={styles.contentContainer}>
              <View style={styles.contentTextContainer}>
                <View style={[styles.iconAndTitleContainer, layout.row]}>
                  <Icon
                    {...injectTestId(`${testID}-scheduleIcon`)}
                    name="schedule_medium"
                    color={styles.scheduleIconColorProps.color}
                    style={styles.scheduleIcon}
                  />
                  <OptionalText testID={`${testID}-title`} style={[styles.title, layout.text]}>
                    {title}
                  </OptionalText>
                </View>
                {subtitle2 ? (
                  <View style={[styles.subtitleContainer, layout.row]}>
                    <OptionalText testID={`${testID}-dateTime`} style={[styles.subtitle, layout.text]}>
                      {subtitle2}
                    </OptionalText>
                  </View>
                ) : null}
                {subtitle && subtitleIcon ? (
                  <View style={[styles.subtitleContainer, layout.row]}>
                    <Icon
                      name={subtitleIcon}
                      color={styles.subtitleIconProps.color}
                      style={styles.subtitleIcon}
                    />
                    <OptionalText testID={`${testID}-location`} style={[styles.subtitle, layout.text]}>
                      {subtitle}
                    </OptionalText>
                  </View>
                ) : null}
              </View>
            </View>
          </View>
        </View>
      </CardMainArea>
    </View>
  );
}

/** Faint, because long texts overlap the picture. */
const PICTURE_COLOR = 'rgba(0, 0, 0, 0.06)';

/**
 * `flex: 1` gives a text the width that the icon leaves, so that a long title wraps inside the
 * card. The rows stretch to give it that width.
 */
const layout = StyleSheet.create({
  picture: { width: 112, height: 112 },
  content: { flex: 1, paddingLeft: 4 },
  row: { alignSelf: 'stretch' },
  text: { flex: 1 },
});
