import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import {
  type ComponentType,
  type ReactElement,
  type Ref,
  useCallback,
  useImperativeHandle,
  useMemo,
  useRef,
} from 'react';
import { KeyboardSpacer } from '../scrolling/KeyboardSpacer';
import { CollapsibleFlatList, type CollapsibleFlatListProps } from './CollapsibleFlatList';
import { findItemRow, type ListSection, type SectionRow, toSectionRows } from './sectionRows';

export interface SectionListHandle {
  scrollToTop: () => void;
  scrollToOffset: (target: { offset: number; animated?: boolean }) => void;
  /**
   * `itemIndex` is the item's index in its section. The item moves to `viewOffset` points below the top of the list.
   */
  scrollToLocation: (target: {
    sectionIndex: number;
    itemIndex: number;
    viewOffset?: number;
    animated?: boolean;
  }) => void;
}

type Replaced =
  | 'ref'
  | 'data'
  | 'renderItem'
  | 'keyExtractor'
  | 'getItemType'
  | 'stickyHeaderIndices'
  | 'ItemSeparatorComponent'
  | 'ListFooterComponent'
  | 'onViewableItemsChanged';

export interface CollapsibleSectionListProps<Item, Group extends ListSection<Item>>
  extends Omit<CollapsibleFlatListProps<SectionRow<Item, Group>>, Replaced> {
  ref?: Ref<SectionListHandle>;
  sections: readonly Group[];
  keyExtractor: (item: Item, index: number) => string;
  renderItem: (row: { item: Item; index: number; section: Group }) => ReactElement | null;
  renderSectionHeader?: (header: { section: Group }) => ReactElement | null;
  stickySectionHeadersEnabled?: boolean;
  /** Rendered between two items of a section. */
  ItemSeparatorComponent?: ComponentType<{ leadingItem: Item; trailingItem: Item }>;
  /** Rendered between two sections. */
  SectionSeparatorComponent?: ComponentType<{ leadingItem?: Item; trailingSection: Group }>;
  ListFooterComponent?: ReactElement | null;
  onViewableSectionsChanged?: (sections: Group[]) => void;
  onViewableItemsChanged?: (items: Item[]) => void;
}

/** A list with sections, rendered as the rows of one flat list so that it scrolls smoothly at any length. */
export function CollapsibleSectionList<Item, Group extends ListSection<Item> = ListSection<Item>>({
  ref,
  sections,
  keyExtractor,
  renderItem,
  renderSectionHeader,
  stickySectionHeadersEnabled = false,
  ItemSeparatorComponent,
  SectionSeparatorComponent,
  ListFooterComponent,
  onViewableSectionsChanged,
  onViewableItemsChanged,
  ...others
}: CollapsibleSectionListProps<Item, Group>) {
  type Row = SectionRow<Item, Group>;

  const hasHeaders = !!renderSectionHeader;
  const hasGaps = !!SectionSeparatorComponent;
  const rows = useMemo(
    () => toSectionRows(sections, { hasHeaders, hasGaps, getKey: keyExtractor }),
    [sections, hasHeaders, hasGaps, keyExtractor],
  );
  const headerIndices = useMemo(
    () => rows.flatMap((row, index) => (row.kind === 'header' ? [index] : [])),
    [rows],
  );

  const list = useRef<FlashListRef<Row>>(null);
  useImperativeHandle(
    ref,
    () => ({
      scrollToTop: () => list.current?.scrollToTop({ animated: true }),
      scrollToOffset: (target) => list.current?.scrollToOffset(target),
      scrollToLocation: ({ sectionIndex, itemIndex, viewOffset = 0, animated = true }) => {
        const index = findItemRow(rows, sections[sectionIndex], itemIndex);
        if (index >= 0) list.current?.scrollToIndex({ index, viewOffset: -viewOffset, animated });
      },
    }),
    [rows, sections],
  );

  // Keeps the same function between renders, because with a new one, the list would render all its rows again.
  const renderRow = useCallback(
    ({ item: row }: { item: Row }) => {
      if (row.kind === 'header') return renderSectionHeader?.(row) ?? null;
      if (row.kind === 'gap') {
        const { leadingItem, trailingSection } = row;
        return SectionSeparatorComponent ? (
          <SectionSeparatorComponent leadingItem={leadingItem} trailingSection={trailingSection} />
        ) : null;
      }
      return (
        <>
          {renderItem(row)}
          {ItemSeparatorComponent && row.next !== undefined && (
            <ItemSeparatorComponent leadingItem={row.item} trailingItem={row.next} />
          )}
        </>
      );
    },
    [renderItem, renderSectionHeader, ItemSeparatorComponent, SectionSeparatorComponent],
  );

  const reportViewable = ({ viewableItems }: { viewableItems: ViewToken<Row>[] }) => {
    onViewableSectionsChanged?.(
      viewableItems.flatMap(({ item: row }) => (row.kind === 'gap' ? [] : [row.section])),
    );
    onViewableItemsChanged?.(
      viewableItems.flatMap(({ item: row }) => (row.kind === 'item' ? [row.item] : [])),
    );
  };

  return (
    <CollapsibleFlatList
      {...others}
      ref={list}
      data={rows}
      renderItem={renderRow}
      keyExtractor={(row) => row.key}
      getItemType={(row) => row.kind}
      stickyHeaderIndices={stickySectionHeadersEnabled ? headerIndices : undefined}
      ListFooterComponent={
        <>
          {ListFooterComponent}
          <KeyboardSpacer />
        </>
      }
      onViewableItemsChanged={(onViewableSectionsChanged || onViewableItemsChanged) && reportViewable}
    />
  );
}
