import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';
import { resolveTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';

const MAX_COUNT = 99;

interface NotificationBadgeProps {
  /** The number to show. Without it, or with 0, the badge is an empty dot whose shape comes from `customStyles`. */
  notificationCount?: number;
  testId?: string;
  customStyles?: { badge?: StyleProp<ViewStyle>; badgeText?: StyleProp<TextStyle> };
}

const widthFor = (count: number): number => {
  if (count > MAX_COUNT) return 36;
  return count > 9 ? 26 : 20;
};

const badgeStyles = ({ colors, text }: AppTheme) => ({
  bubble: {
    position: 'absolute',
    left: 18,
    top: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    height: 20,
    backgroundColor: colors.notificationBackground,
  } as const,
  // A dot has no number, so an outline sets it off from a bar or an icon of a similar color.
  dot: { outlineWidth: 1, outlineStyle: 'solid', outlineColor: colors.notificationText } as const,
  text: { ...text.caption2Active, color: colors.notificationText },
});

/** The round badge with a number at the corner of an icon. */
export function NotificationBadge({ notificationCount = 0, testId, customStyles }: NotificationBadgeProps) {
  const { translate } = useLocale();
  const styles = useThemedStyles(badgeStyles);
  const text =
    notificationCount > MAX_COUNT
      ? translate('MoreThanMaxItems-Badge', { max: MAX_COUNT })
      : String(notificationCount);
  return (
    <View
      {...resolveTestId({ testID: testId }, '-notification-badge')}
      style={[
        styles.bubble,
        { width: widthFor(notificationCount) },
        notificationCount === 0 && styles.dot,
        customStyles?.badge,
      ]}
    >
      {notificationCount !== 0 && (
        <Text
          {...resolveTestId({ testID: testId }, '-notification-badge-text')}
          maxFontSizeMultiplier={1}
          style={[styles.text, customStyles?.badgeText]}
        >
          {text}
        </Text>
      )}
    </View>
  );
}
