/*
 * Styles a pill-shaped chip in plain, active and selected states, with optional icons and a strip
 * that holds a row of chips. Normal text and icons use the action colour; once the chip is filled
 * with that colour, they switch to the colour textOn gives for the fill.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * Path to this table's own selected background, shared by the selected text and both selected
 * icons. It must match the keys chip and selected; renaming one of them without changing the
 * string breaks the link.
 */
const selectedChip = 'defaultStyles.buttons.chip.selected.backgroundColor';

/**
 * Radius 20 is half of the height 40, which gives fully round ends, so change the two together.
 * The containerWithIcon and containerTextOnly paddings replace the default 24 and need to be
 * applied after container.
 */
export const chip = styleTable({
  container: {
    marginHorizontal: 4,
    alignItems: 'center',
    flexDirection: 'row',
    height: 40,
    borderRadius: 20,
    paddingHorizontal: 24,
    backgroundColor: color('action', { opacity: 8 }),
  },
  containerWithIcon: { paddingLeft: 12, paddingRight: 16 },
  containerTextOnly: { paddingHorizontal: 12 },
  containerActive: { backgroundColor: color('action', { opacity: 20 }) },
  touchableIconContainer: { height: 40, width: 40, marginRight: -15, marginLeft: -10 },
  touchableIcon: { top: 13, left: 13, height: 13, width: 13, tintColor: color('action') },
  icon: { height: 24, width: 24, tintColor: color('action') },
  selectedIcon: { height: 24, width: 24, tintColor: textOn(selectedChip) },
  selectedTouchableIcon: { top: 13, left: 13, height: 13, width: 13, tintColor: textOn(selectedChip) },
  text: textStyle('caption1Active', { marginHorizontal: 8, color: color('action') }),
  selectedText: textStyle('caption1Active', { marginHorizontal: 8, color: textOn(selectedChip) }),
  quickLinks: {
    marginTop: 16,
    marginBottom: 16,
    maxHeight: 56,
    backgroundColor: color('platform.background1'),
  },
  quickLinksContainer: {
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: '100%',
  },
  selected: { backgroundColor: color('action') },
});
