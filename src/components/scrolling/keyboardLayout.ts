export interface Extent {
  top: number;
  height: number;
}

/** How much of the view the keyboard covers. */
export const getOverlap = ({ top, height }: Extent, keyboardTop = Infinity): number =>
  Math.max(0, top + height - keyboardTop);

/**
 * How far to scroll on for all of the field to stand in the part of the view that the keyboard leaves free.
 * Nothing while it does.
 */
export function getDistanceToField(field: Extent, view: Extent, overlap: number): number {
  const freeEnd = view.top + view.height - overlap;
  const fieldEnd = field.top + field.height;
  return field.top >= view.top && fieldEnd <= freeEnd ? 0 : fieldEnd - freeEnd;
}
