/*
 * Styles icon buttons in three sizes that share one press area and one label style.
 */
import { styleTable } from '../styleTable';

/**
 * The same object serves the three sizes, so an edit here affects them together. Small icons keep
 * a full 48-unit target.
 */
const pressArea = styleTable({
  minWidth: 48,
  height: 48,
  elevation: 0,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
});

/**
 * Zero margins keep the label from adding spacing of its own.
 */
const label = styleTable({ marginHorizontal: 0, marginVertical: 0, textAlign: 'center' });

/**
 * Just the icon changes with size; the largest, 28, leaves (48 - 28) / 2 = 10 units above and
 * below it.
 */
export const icon = styleTable({
  small: {
    container: pressArea,
    icon: { height: 13, width: 13 },
    text: label,
  },
  medium: {
    container: pressArea,
    icon: { height: 24, width: 24 },
    text: label,
  },
  large: {
    container: pressArea,
    icon: { height: 28, width: 28 },
    text: label,
  },
});
