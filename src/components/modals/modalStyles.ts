import type { AppTheme } from '@/theme';
import { applyColorManipulations, isReadable } from '@/theme';

/** Returns the style of the dimmed area behind a dialog. */
export const getScrimStyles = () =>
  ({
    scrim: {
      position: 'absolute',
      top: 0,
      left: 0,
      bottom: 0,
      right: 0,
      zIndex: 9999,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: applyColorManipulations('#000000', { opacity: 70 }),
    },
  }) as const;

export const getModalStyles = ({ colors, text }: AppTheme) =>
  ({
    modal: {
      borderRadius: 8,
      marginHorizontal: 32,
      marginVertical: 64,
      maxWidth: 400,
      // The buttons' labels have the action color, which is readable on `base` but not always on `container`.
      backgroundColor: isReadable(colors.action, colors.container) ? colors.container : colors.base,
      // Dark dialogs need a border, since the dimmed area around them is about as dark.
      borderWidth: colors.baseIsDark ? 1 : 0,
      borderColor: colors.borderDisabled,
      elevation: 12,
      shadowColor: 'black',
      shadowOffset: { width: 0, height: 0 },
      shadowOpacity: 0.2,
      shadowRadius: 20,
    },
    header: {
      ...text.h3,
      marginTop: 40,
      marginHorizontal: 24,
      textAlign: 'center',
      color: colors.fontBase,
    },
    body: {
      ...text.body2,
      marginTop: 40,
      marginHorizontal: 24,
      textAlign: 'center',
      color: colors.fontBase,
    },
  }) as const;
