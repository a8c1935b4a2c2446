/*
 * Styles a row card with text on the left and a button on the right, plus a pressed look.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { fill } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * textContainer's flex: 1 takes the spare width, which pushes the button to the right edge. The
 * container has square corners; roundCorner is a separate entry to add when rounding is wanted.
 */
export const card4 = styleTable({
  container: {
    backgroundColor: color('platform.surface1'),
    paddingVertical: 16,
    paddingLeft: 16,
    paddingRight: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  textContainer: { flex: 1 },
  title: textStyle('h5', { color: textOn('platform.surface1') }),
  subtitle: textStyle('body2', { color: textOn('platform.surface1', { opacity: 70 }) }),
  pressed: { backgroundColor: '#F8F8F8' },
  touchable: fill,
  buttonContainer: { marginLeft: 16 },
  roundCorner: { borderRadius: 8 },
});
