import { styleTable } from './styleTable';

/** Sizes of icons, by the last word of an icon's name: "close_medium" has the size `medium`. */
export const icons = styleTable({
  small: { height: 13, width: 13 },
  medium: { height: 24, width: 24 },
  large: { height: 28, width: 28 },
  completionIcon: { height: 24, width: 24 },
});
