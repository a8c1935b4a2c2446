/*
 * Styles a radio button as three nested circles plus a label, with base entries for shape and
 * separate entries that add colour by state.
 */
import { color, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * Each radius is half its width: 28 and 14, 16 and 8, 8 and 4. Inside the 16-unit ring the 1-unit
 * border leaves 14, so the 8-unit dot has 3 units of space on each side. State entries hold
 * colours and no sizes, so they work as additions to base.
 */
export const radio = styleTable({
  container: {
    base: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  },
  focusIndicator: {
    base: {
      width: 28,
      height: 28,
      borderRadius: 14,
      marginRight: 2,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
    },
    activeSelected: { backgroundColor: color('action', { opacity: 20 }) },
  },
  radio: {
    base: {
      width: 16,
      height: 16,
      borderRadius: 8,
      borderWidth: 1,
      alignItems: 'center',
      justifyContent: 'center',
    },
    selected: { borderColor: color('action') },
  },
  selectedIndicator: {
    base: { width: 8, height: 8, borderRadius: 4, overflow: 'hidden' },
    selected: { backgroundColor: color('action') },
  },
  label: {
    base: textStyle('h5'),
    selected: { color: color('action') },
  },
});
