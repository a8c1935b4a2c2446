import type { TextStyle, ViewStyle } from 'react-native';
import { type AppTheme, applyColorManipulations, getTextColor } from '@/theme';
import { useThemedStyles } from '../useThemedStyles';
import { Badge, type BadgeProps, type BadgeStyles } from './Badge';

type PresetProps = Omit<BadgeProps, 'styles'>;

const badgeColors = ({ colors }: AppTheme) => {
  const { surface1, notification } = colors.platform;
  return {
    neutral: (opacity: number) => getTextColor({ colors }, surface1, opacity),
    alert: notification,
    alertBackground: applyColorManipulations(notification, { opacity: 6 }),
  };
};

function filledBadge(theme: AppTheme, text: TextStyle, container: ViewStyle): BadgeStyles {
  const { neutral, alert, alertBackground } = badgeColors(theme);
  return {
    default: {
      container: { ...container, backgroundColor: neutral(6) },
      text: { ...text, color: neutral(70), textAlign: 'center' },
    },
    secondary: {
      container: { backgroundColor: alertBackground },
      text: { color: alert },
    },
  };
}

const tagStyles = (theme: AppTheme) =>
  filledBadge(theme, theme.text.caption2Active, {
    alignSelf: 'center',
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
  const { neutral, alert } = badgeColors(theme);
  const { caption2Active } = theme.text;
  return {
    default: { text: { ...caption2Active, color: neutral(70) } },
    secondary: { text: { color: alert } },
  };
}

/** A small tag. */
export function Badge1(props: PresetProps) {
  return <Badge testID="badge1-container" numberOfLines={2} {...props} styles={useThemedStyles(tagStyles)} />;
}

/** A coloured caption without a box. */
export function Badge2(props: PresetProps) {
  return <Badge testID="badge2" {...props} styles={useThemedStyles(captionStyles)} />;
}

/** A block as wide as its parent. */
export function Badge3(props: PresetProps) {
  return <Badge testID="badge3-container" {...props} styles={useThemedStyles(blockStyles)} />;
}
