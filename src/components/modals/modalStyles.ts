import type { AppTheme } from '@/theme';
import { applyColorManipulations, isReadable } from '@/theme';

/** The dimmed screen behind a dialog. */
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
      // The action color, in which the buttons are written, is chosen to be readable on the base.
      backgroundColor: isReadable(colors.action, colors.container) ? colors.container : colors.base,
      // A dark card is about as dark as a white screen that is dimmed.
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
