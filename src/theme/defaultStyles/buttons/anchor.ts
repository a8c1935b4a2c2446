/*
 * Styles a tab-like button that holds two versions of its label, an active and an inactive one,
 * and swaps them by opacity instead of mounting one or the other.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { fill } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * The selected entries must be applied after base, because they flip opacity from 0 to 1 on one
 * label and to 0 on the other. The badge is a circle (8 wide, radius 4); right: -10 puts its near
 * edge 10 - 8 = 2 units outside the label.
 */
export const anchor = styleTable({
  container: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    flexDirection: 'row',
    flexGrow: 1,
    justifyContent: 'center',
    alignItems: 'flex-start',
  },
  labelContainer: { position: 'relative', alignItems: 'center' },
  badge: {
    width: 8,
    height: 8,
    borderRadius: 4,
    position: 'absolute',
    right: -10,
    backgroundColor: color('platform.notification'),
  },
  activeLabel: {
    base: { color: textOn('platform.background1'), opacity: 0 },
    medium: textStyle('h4'),
    small: textStyle('caption1Active'),
    selected: { opacity: 1 },
  },
  inactiveLabelContainer: { ...fill, alignItems: 'center', justifyContent: 'center' },
  inactiveLabel: {
    base: { color: textOn('platform.background1') },
    medium: textStyle('body1'),
    small: textStyle('caption1'),
    selected: { opacity: 0 },
  },
});
