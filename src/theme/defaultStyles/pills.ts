/*
 * Styles a small pill, at least 18 high, with content centered both ways on a faint 8 percent
 * tint.
 */
import { textOn } from '../styleReferences';
import { styleTable } from './styleTable';

export const pills = styleTable({
  default: {
    base: {
      paddingLeft: 8,
      paddingRight: 8,
      fontSize: 10,
      minHeight: 18,
      borderRadius: 5,
      backgroundColor: textOn('platform.disabled', { opacity: 8 }),
      justifyContent: 'center',
      alignItems: 'center',
    },
  },
});
