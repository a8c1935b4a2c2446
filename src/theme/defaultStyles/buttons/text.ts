/*
 * Styles buttons that consist of a label without a fill or border, in three sizes. The sizes
 * differ in text style, in minimum dimensions and in whether they have an icon and a content row.
 */
import { textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * Medium fixes its height at 48, while small and large take their height from their content. Small
 * has no icon entry, and large alone has a content row, so code that reads these keys by size must
 * cope with their absence. Letter spacing is 0 except in large, where it is 1.
 */
export const text = styleTable({
  small: {
    container: { elevation: 0, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    text: textStyle('caption1', {
      marginHorizontal: 0,
      marginVertical: 0,
      textAlign: 'center',
      letterSpacing: 0,
    }),
  },
  medium: {
    container: {
      minWidth: 48,
      height: 48,
      elevation: 0,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
    },
    icon: { height: 24, width: 24, marginRight: 12 },
    text: textStyle('h6', { marginHorizontal: 0, marginVertical: 0, textAlign: 'center', letterSpacing: 0 }),
  },
  large: {
    container: {
      minWidth: 48,
      elevation: 0,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
    },
    content: { flexDirection: 'row', marginHorizontal: 10, alignItems: 'center' },
    icon: { height: 24, width: 24, marginRight: 12 },
    text: textStyle('h4', { marginHorizontal: 0, marginVertical: 0, textAlign: 'center', letterSpacing: 1 }),
  },
});
