export interface ListSection<Item> {
  title?: string;
  data: readonly Item[];
}

/** A row of a list with sections: the header of a section, an item, or the gap between two sections. */
export type SectionRow<Item, Group extends ListSection<Item>> =
  | { kind: 'header'; key: string; section: Group }
  | { kind: 'item'; key: string; section: Group; item: Item; index: number; next?: Item }
  | { kind: 'gap'; key: string; leadingItem?: Item; trailingSection: Group };

interface Layout<Item> {
  hasHeaders: boolean;
  hasGaps: boolean;
  getKey: (item: Item, index: number) => string;
}

export function toSectionRows<Item, Group extends ListSection<Item>>(
  sections: readonly Group[],
  { hasHeaders, hasGaps, getKey }: Layout<Item>,
): SectionRow<Item, Group>[] {
  return sections.flatMap((section, position): SectionRow<Item, Group>[] => {
    const { data } = section;
    const items = data.map((item, index) => ({
      kind: 'item' as const,
      key: getKey(item, index),
      section,
      item,
      index,
      next: data[index + 1],
    }));
    const trailingSection = sections[position + 1];
    return [
      ...(hasHeaders ? [{ kind: 'header' as const, key: `header-${position}`, section }] : []),
      ...items,
      ...(hasGaps && trailingSection
        ? [{ kind: 'gap' as const, key: `gap-${position}`, leadingItem: data.at(-1), trailingSection }]
        : []),
    ];
  });
}

/** Returns the index of the item's row, or -1 if there is none. */
export const findItemRow = <Item, Group extends ListSection<Item>>(
  rows: readonly SectionRow<Item, Group>[],
  section: Group | undefined,
  itemIndex: number,
): number =>
  rows.findIndex((row) => row.kind === 'item' && row.section === section && row.index === itemIndex);
