/*
 * Styles a square, bordered tile with an icon and small or large text, plus the overrides for its
 * selected and disabled states.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { disabledButtonBackground } from '../slots';
import { styleTable } from '../styleTable';

/**
 * smallText and largeText set their own colour, so selectedText and disabledText must be applied
 * after them to show. With a margin of 4 on both sides, a tile takes 104 + 8 = 112 units in a row.
 * iconColor is a bare colour, not a style object, and cannot be passed as a style.
 */
export const tile = styleTable({
  container: {
    width: 104,
    height: 104,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 8,
    borderColor: color('platform.onLight', { opacity: 10 }),
    margin: 4,
    backgroundColor: color('platform.onDark'),
  },
  selected: { backgroundColor: color('action') },
  selectedText: { color: textOn('defaultStyles.buttons.tile.selected.backgroundColor') },
  disabledText: { color: textOn(disabledButtonBackground, { opacity: 30 }) },
  smallTextOnlyContainer: { paddingHorizontal: 8, paddingVertical: 16 },
  smallAndLargeTextContainer: { paddingHorizontal: 8, paddingVertical: 24 },
  smallText: textStyle('caption1', { textAlign: 'center', color: color('action') }),
  largeText: textStyle('h3', { marginTop: 4, color: color('action') }),
  icon: { marginBottom: 8 },
  iconColor: color('action'),
});
