import type { TextStyle, ViewStyle } from 'react-native';
import { type AppTheme, applyColorManipulations, getTextColor } from '@/theme';
import { useThemedStyles } from '../useThemedStyles';
import { Badge, type BadgeProps, type BadgeStyles } from './Badge';

type PresetProps = Omit<BadgeProps, 'styles'>;

function getBadgeColors(theme: AppTheme) {
  const { baseIsCloseToWhite, base, platform } = theme.colors;
  if (!baseIsCloseToWhite) {
    // An event can have any color as its base, so only the contrast color is sure to be readable on it.
    const text = getTextColor(theme, base);
    const fill = getTextColor(theme, base, 12);
    return { text, fill, alertText: text, alertFill: fill };
  }
  const { surface1, notification } = platform;
  return {
    text: getTextColor(theme, surface1, 70),
    fill: getTextColor(theme, surface1, 6),
    alertText: notification,
    alertFill: applyColorManipulations(notification, { opacity: 6 }),
  };
}

function filledBadge(theme: AppTheme, text: TextStyle, container: ViewStyle): BadgeStyles {
  const colors = getBadgeColors(theme);
  return {
    default: {
      container: { ...container, backgroundColor: colors.fill },
      text: { ...text, color: colors.text, textAlign: 'center' },
    },
    secondary: {
      container: { backgroundColor: colors.alertFill },
      text: { color: colors.alertText },
    },
  };
}

const tagStyles = (theme: AppTheme) =>
  filledBadge(theme, theme.text.caption2Active, {
    alignSelf: 'center',
    maxWidth: '100%',
    borderRadius: 4,
    paddingVertical: 6,
    paddingHorizontal: 8,
  });

const blockStyles = (theme: AppTheme) =>
  filledBadge(theme, theme.text.h6, {
    alignSelf: 'stretch',
    borderRadius: 4,
    minHeight: 40,
    marginTop: 20,
    paddingVertical: 10,
    paddingHorizontal: 16,
  });

function captionStyles(theme: AppTheme): BadgeStyles {
  const { text, alertText } = getBadgeColors(theme);
  const { caption2Active } = theme.text;
  return {
    default: { text: { ...caption2Active, color: text, textAlign: 'center' } },
    secondary: { text: { color: alertText } },
  };
}

/** A small tag. */
export function Badge1(props: PresetProps) {
  const styles = useThemedStyles(tagStyles);
  return <Badge testID="badge1-container" numberOfLines={2} {...props} styles={styles} />;
}

/** A colored caption without a box. */
export function Badge2(props: PresetProps) {
  const styles = useThemedStyles(captionStyles);
  return <Badge testID="badge2" {...props} styles={styles} />;
}

/** A block as wide as its parent. */
export function Badge3(props: PresetProps) {
  const styles = useThemedStyles(blockStyles);
  return <Badge testID="badge3-container" {...props} styles={styles} />;
}
