export interface ChipPosition {
  /** Distance from the start of the row's content. */
  start: number;
  width: number;
}

export interface ScrolledRow {
  offset: number;
  width: number;
}

/** Returns the scroll offset that shows the chip with its margin, or undefined if the chip is already visible. */
export function getOffsetToShow(chip: ChipPosition, row: ScrolledRow, margin: number): number | undefined {
  const left = chip.start - margin;
  const right = chip.start + chip.width + margin - row.width;
  if (row.offset > left) return left;
  return row.offset < right ? right : undefined;
}
