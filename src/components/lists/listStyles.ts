import { deviceInfo } from '@/platform/device/deviceInfo';
import type { AppTheme } from '@/theme';

const textWidth = deviceInfo.isTablet ? '90%' : 287;

const iconTint = ({ colors }: AppTheme): string =>
  colors.baseIsCloseToWhite ? colors.fontSoft : colors.fontBase;

export const getListItemContainerStyles = ({ colors }: AppTheme) =>
  ({
    container: {
      backgroundColor: 'transparent',
      paddingVertical: 16,
      paddingHorizontal: 24,
      flexDirection: 'row',
      alignItems: 'stretch',
      alignContent: 'stretch',
    },
    containerActive: { backgroundColor: colors.accent },
  }) as const;

export const getListItemBaseStyles = ({ colors, text }: AppTheme) =>
  ({
    rowItem: { flexDirection: 'row', alignItems: 'center', width: '100%' },
    text: { ...text.body1, color: colors.fontBase, maxWidth: textWidth },
    titleText: { ...text.h4, color: colors.fontBase, maxWidth: textWidth },
  }) as const;

export const getListItemIconStyles = (theme: AppTheme) =>
  ({
    iconContainer: { height: 40, paddingRight: 20, flexDirection: 'row', zIndex: 1 },
    rightAlignedIconContainer: { height: 40, flexDirection: 'row', marginLeft: 'auto' },
    icon: { height: 28, width: 28, alignSelf: 'center', tintColor: iconTint(theme) },
    endIcon: { height: 24, width: 24, tintColor: iconTint(theme) },
    endIconWrapper: { position: 'absolute', right: 0 },
  }) as const;

export const getListSeparatorStyles = ({ colors }: AppTheme) => ({ backgroundColor: colors.borderSoft });
