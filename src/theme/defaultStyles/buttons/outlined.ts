/*
 * Styles a button drawn as an action-coloured outline with a matching label on a plain background.
 */
import { color, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * The border and text both take the action colour directly, so they change together. The height of
 * 48 includes the 1-unit border, as React Native counts borders inside the box, leaving 46 for the
 * content.
 */
export const outlined = styleTable({
  large: {
    container: {
      minWidth: 94,
      height: 48,
      borderRadius: 8,
      borderWidth: 1,
      borderColor: color('action'),
      elevation: 0,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: color('platform.onDark'),
    },
    content: { marginHorizontal: 24, flexDirection: 'row', alignItems: 'center' },
    text: textStyle('h4', { color: color('action'), textAlign: 'center', letterSpacing: 1 }),
    icon: { height: 24, width: 24 },
  },
});
