/*
 * Draws a card with a pressable main area and, below it, one row per action. The card measures its
 * own height through `onLayout` and keeps it in state, which decides whether there is room for the
 * picture. Presses on the main area go to `onPress`, while the action rows lie outside that area
 * and call their own handlers. The rows are wrapped in a light theme, but the rest of the card
 * takes its styles from the surrounding one.
 */
import { useContext, useState } from 'react';
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { ThemeContext, useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { Icon, type IconName } from '../icons/Icon';
import { PlaceholderImage } from '../images/PlaceholderImage';
import { OptionalText } from '../OptionalText';
import { injectTestId, resolveTestId } from '../testIds';
import { CardMainArea } from './CardMainArea';
import { StreamingNowText } from './StreamingNowText';

/** The height up to which a card has no room for the picture, in points. */
const HEIGHT_WITHOUT_PICTURE = 134;

/**
 * `text` also serves as the React key of the row, so two actions of one card must not share the
 * same text.
 */
export interface CardAction {
  text: string;
  onPress: () => void;
  icon?: IconName;
  badge?: { icon?: IconName; text: string };
  testID?: string;
}

interface Props {
  title: string;
  subtitle?: string;
  subtitleIcon?: IconName;
  subtitle2?: string;
  badge?: string;
  showStreamingNow?: boolean;
  /** A key of `placeholderImages`. */
  backgroundImageKey?: string;
  backgroundImageStyleOverrides?: StyleProp<ImageStyle>;
  onPress: () => void;
  /**
   * Passed on as the initial look of the main area. From then on, presses decide how it looks.
   */
  isPressed?: boolean;
  actions?: readonly CardAction[];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * This has to be a component of its own, not inline markup in `Card2`: it reads `ThemeContext`
 * below `LightSurfaceThemeProvider`, whereas a read in `Card2` itself would return the theme
 * outside that provider.
 */
function ActionRow({ text, onPress, icon, badge, testID, isFirst }: CardAction & { isFirst: boolean }) {
  const styles = useStylesContext().styles.cards.card2.actions;
  // The color from the style table suits the event's background, which may be dark. The card is light.
  const { action } = useContext(ThemeContext).theme.colors;
  // The action color comes last in the style of the text, so it wins over a color from the style
  // table. The badge keeps the colors of the table.
  return (
    <TouchableOpacity
      {...resolveTestId({ testID })}
      role="button"
      onPress={onPress}
      style={[styles.button, isFirst && styles.firstItem]}
    >
      {icon && <Icon name={icon} color={action} style={styles.icon} />}
      <Text style={[styles.text, layout.shrinking, { color: action }]}>{text}</Text>
      {badge && (
        <View style={[styles.badge.container, layout.badge]}>
          {badge.icon && <Icon name={badge.icon} color={styles.badge.iconProps.color} />}
          <Text style={styles.badge.text}>{badge.text}</Text>
        </View>
      )}
    </TouchableOpacity>
  );
}

/** A card that can be pressed, with rows of further actions below its content. */
export function Card2({
  title,
  subtitle,
  subtitleIcon,
  subtitle2,
  badge,
  showStreamingNow = false,
  backgroundImageKey,
  backgroundImageStyleOverrides,
  onPress,
  isPressed,
  actions,
  style,
  testID = 'Card2',
}: Props) {
  const { cards, screens } = useStylesContext().styles;
  const styles = cards.card2;
  // Starts below `HEIGHT_WITHOUT_PICTURE`, so the picture stays out until the first layout has
  // been measured. The measured view is the outer one, so action rows add to the height. At 134
  // points there is still no picture, at 135 there is.
  const [height, setHeight] = useState(100);

  // Returns a line with an optional icon, or nothing if both text and icon are missing. An icon
  // alone is enough to get a line. This is a plain function without hooks, so it can be called
  // twice during a render.
  const detail = (text?: string, icon?: IconName) =>
    text || icon ? (
      <View style={[styles.subtitleContainer, layout.detail]}>
        {icon && <Icon name={icon} color={styles.subtitleIconProps.color} style={styles.subtitleIcon} />}
        <OptionalText style={[styles.subtitle, layout.shrinking]}>{text}</OptionalText>
      </View>
    ) : null;

  return (
    <View
      {...injectTestId(testID)}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.container, styles.shadow, style]}
    >
      <CardMainArea styles={styles} onPress={onPress} isPressed={isPressed}>
        <View style={layout.clipped}>
          {height > HEIGHT_WITHOUT_PICTURE && (
            <PlaceholderImage
              name={backgroundImageKey}
              resizeMode="contain"
              style={[layout.picture, styles.backgroundImage, backgroundImageStyleOverrides]}
            />
          )}
          <OptionalText style={styles.badge}>{badge}</OptionalText>
          <View style={styles.contentContainer}>
            <View style={styles.contentTextContainer}>
              {showStreamingNow && (
                <View style={screens.eventGuide.streamingNowStyle}>
                  <StreamingNowText />
                </View>
              )}
              <OptionalText
                testID={`${testID}-title`}
                style={[styles.title, showStreamingNow && layout.flush]}
              >
                {title}
              </OptionalText>
              {detail(subtitle, subtitleIcon)}
              {detail(subtitle2)}
            </View>
          </View>
        </View>
      </CardMainArea>
      <LightSurfaceThemeProvider>
        {actions?.map((action, position) => (
          <ActionRow key={action.text} {...action} isFirst={position === 0} />
        ))}
      </LightSurfaceThemeProvider>
    </View>
  );
}

/**
 * These entries are combined with the style table, and in a style array the later entry wins.
 * `picture` comes first, so the table and then the caller can change its size or opacity, while
 * `flush` comes after the title's style to remove the top margin below the streaming mark.
 */
const layout = StyleSheet.create({
  clipped: { width: '100%', overflow: 'hidden' },
  // Faint, because long texts overlap the picture.
  picture: { width: 88, height: 88, opacity: 0.25 },
  detail: { maxWidth: '100%' },
  shrinking: { flexShrink: 1 },
  badge: { minWidth: 72, gap: 4 },
  flush: { marginTop: 0 },
});
