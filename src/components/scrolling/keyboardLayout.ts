export interface Extent {
  top: number;
  height: number;
}

/** Returns the height of the view's part that the keyboard covers. */
export const getOverlap = ({ top, height }: Extent, keyboardTop = Infinity): number =>
  Math.max(0, top + height - keyboardTop);

/** Returns how far to scroll until the whole field is visible above the keyboard, or 0 if it already is. */
export function getDistanceToField(field: Extent, view: Extent, overlap: number): number {
  const freeEnd = view.top + view.height - overlap;
  const fieldEnd = field.top + field.height;
  return field.top >= view.top && fieldEnd <= freeEnd ? 0 : fieldEnd - freeEnd;
}
