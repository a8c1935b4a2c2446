/*
 * Draws an appointment as a status bar beside a title and a subtitle, with a separate press target
 * as the last child. The target takes the presses and speaks for the row, while the visible texts
 * are hidden from screen readers. Its press handlers drive `isPressed`, which changes the look of
 * the whole row. The text area's first measured height decides how many stripes an unconfirmed bar
 * gets.
 */
import { StyleSheet, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { usePressed } from '../buttons/usePressed';
import { CardPressTarget } from '../cards/CardPressTarget';
import { Icon } from '../icons/Icon';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { joinTexts } from '../utilities/texts';
import { AppointmentStatusBar } from './AppointmentStatusBar';
import { useAppointmentStatusBar } from './useAppointmentStatusBar';

interface Props {
  title: string;
  subtitle?: string;
  status: string;
  onPress?: () => void;
  testID?: string;
}

/** One appointment as a row of a card list. */
export function Card4Appointment({ title, subtitle, status, onPress, testID = 'Card4Appointment' }: Props) {
  const styles = useStylesContext().styles.cards.card4Appointment;
  // The bar is 25 points higher than the content. Content of 60 points gives 85, so there are
  // floor(85 / 8) + 2 = 12 stripes.
  const { bar, onContentLayout } = useAppointmentStatusBar(status, 25);
  // The state is kept here rather than in the target, because the pressed style belongs to the
  // container around it.
  const { isPressed, pressHandlers } = usePressed();
  // The target's label joins the title and the subtitle. A new text in the hidden area must be
  // added to that label too, or screen readers will miss it.
  return (
    <View style={[styles.container, isPressed && styles.pressed]}>
      <LightSurfaceThemeProvider>
        <AppointmentStatusBar {...bar} style={styles.barSection} testID={testID} />
      </LightSurfaceThemeProvider>
      <View aria-hidden onLayout={onContentLayout} style={[styles.textAndSubtitleContainer, layout.content]}>
        <View style={styles.iconAndTitleContainer}>
          <Icon
            {...injectTestId(`${testID}-scheduleIcon`)}
            name="schedule_medium"
            color={styles.scheduleIconColorProps.color}
            style={styles.scheduleIcon}
          />
          <OptionalText testID={`${testID}-title`} numberOfLines={2} style={[styles.title, layout.title]}>
            {title}
          </OptionalText>
        </View>
        <OptionalText testID={`${testID}-subtitle`} numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </OptionalText>
      </View>
      <CardPressTarget
        {...pressHandlers}
        aria-label={joinTexts(title, subtitle)}
        onPress={onPress}
        style={styles.touchable}
        testID={testID}
      />
    </View>
  );
}

const layout = StyleSheet.create({
  // Aligns the texts with those of the sessions in the same list.
  content: { flex: 1, alignItems: 'stretch', marginLeft: 7, marginRight: 16 },
  title: { flex: 1 },
});
