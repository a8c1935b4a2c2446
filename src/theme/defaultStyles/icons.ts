import { styleTable } from './styleTable';

/** An icon takes the size that the last word of its name asks for. */
export const icons = styleTable({
  small: { height: 13, width: 13 },
  medium: { height: 24, width: 24 },
  large: { height: 28, width: 28 },
  completionIcon: { height: 24, width: 24 },
});
