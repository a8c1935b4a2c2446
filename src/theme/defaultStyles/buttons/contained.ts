/*
 * Styles a solid button filled with the action colour, with an inner content row for an icon and a
 * label.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * The text colour is looked up through the path of this table's own container background, so the
 * label follows a change of fill. Moving or renaming large or container means updating that string
 * too.
 */
export const contained = styleTable({
  large: {
    container: {
      minWidth: 94,
      height: 48,
      borderRadius: 8,
      elevation: 0,
      backgroundColor: color('action'),
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
    },
    content: { marginHorizontal: 24, flexDirection: 'row', alignItems: 'center' },
    text: textStyle('h4', {
      color: textOn('defaultStyles.buttons.contained.large.container.backgroundColor'),
      textAlign: 'center',
      letterSpacing: 1,
    }),
    icon: { height: 24, width: 24 },
  },
});
