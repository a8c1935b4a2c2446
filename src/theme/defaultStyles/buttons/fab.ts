/*
 * Styles a raised, action-coloured button in two shapes: a small circle for an icon or short text,
 * and a medium pill with an icon and a label side by side. The two sizes repeat the same shadow
 * values, so a change to the shadow has to be made in both.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * The radius is half the height in both sizes: 64 / 2 = 32 gives a circle, and 48 / 2 = 24 gives
 * round ends on a pill at least 151 wide. Each text colour is tied by path to the container
 * background of its own size, not to a shared one.
 */
export const fab = styleTable({
  small: {
    container: {
      width: 64,
      height: 64,
      borderRadius: 32,
      shadowOpacity: 0.2,
      shadowOffset: { width: 0, height: 2 },
      shadowColor: color('platform.surface2'),
      shadowRadius: 4,
      elevation: 4,
      backgroundColor: color('action'),
      alignItems: 'center',
      justifyContent: 'center',
    },
    icon: { height: 24, width: 24 },
    text: textStyle('h4', { color: textOn('defaultStyles.buttons.fab.small.container.backgroundColor') }),
  },
  medium: {
    container: {
      minWidth: 151,
      height: 48,
      borderRadius: 24,
      shadowOpacity: 0.2,
      shadowOffset: { width: 0, height: 2 },
      shadowColor: color('platform.surface2'),
      shadowRadius: 4,
      elevation: 4,
      backgroundColor: color('action'),
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
    },
    content: { marginHorizontal: 24, flexDirection: 'row', alignItems: 'center' },
    icon: { height: 24, width: 24, marginRight: 12 },
    text: textStyle('h4', {
      color: textOn('defaultStyles.buttons.fab.medium.container.backgroundColor'),
      textAlign: 'center',
      letterSpacing: 1,
    }),
  },
});
