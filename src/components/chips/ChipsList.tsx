/*
 * Renders records as a scrolling row of chips and, with autoScroll, brings the selected chip into
 * view. That needs the row's width and offset and the chip's position, which arrive through
 * separate layout and scroll callbacks and are collected in refs. The layout callbacks and a
 * changed index each try to scroll, because the order in which the values arrive is not fixed.
 */
import { memo, type Ref, useCallback, useEffect, useRef } from 'react';
import { type ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import type { IconName } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { Chip } from './Chip';
import { QuickLinks } from './QuickLinks';
import { type ChipPosition, getOffsetToShow } from './scrollIntoView';

export interface ChipRecord {
  id: string;
  name: string;
  icon?: IconName;
  selected?: boolean;
  accessibilityLabel?: string;
  iconAccessibilityLabel?: string;
  /** Whether screen readers can focus the icon's own button. True by default. */
  iconAccessible?: boolean;
  ref?: Ref<View>;
}

export interface ChipsListProps<Item extends ChipRecord> {
  chips: readonly Item[];
  /**
   * Each chip gets a press handler even without this one, so it still reacts to touches.
   */
  onPress?: (chip: Item) => void;
  onIconPress?: (chip: Item, index: number) => void;
  styleOverrides?: { listStyle?: StyleProp<ViewStyle>; contentStyle?: StyleProp<ViewStyle> };
  /**
   * A later change counts as well and scrolls to the new index.
   */
  initialSelectedIndex?: number;
  /** Keeps the selected chip in view. */
  autoScroll?: boolean;
  testID?: string;
}

function ChipsListView<Item extends ChipRecord>({
  chips,
  onPress,
  onIconPress,
  styleOverrides,
  initialSelectedIndex,
  autoScroll = false,
  testID = 'chips list',
}: ChipsListProps<Item>) {
  const { styles } = useStylesContext();
  const { quickLinksContainer, container } = styles.buttons.chip;
  const margin = (quickLinksContainer?.paddingHorizontal ?? 0) + (container?.marginHorizontal ?? 0);
  const scrollView = useRef<ScrollView>(null);
  // A ref instead of state, since scrolling changes the offset often and nothing that is drawn
  // depends on it.
  const row = useRef({ offset: 0, width: 0 });
  const positions = useRef(new Map<number, ChipPosition>());

  const scrollIntoView = useCallback(
    (index?: number) => {
      // A width of 0 means that the row has no layout yet. Its layout callback tries again.
      if (!autoScroll || index === undefined || row.current.width === 0) return;
      // A chip that is not measured yet counts as a point at the start of the row. If it is
      // selected, its own layout callback scrolls again with the real position.
      const chip = positions.current.get(index) ?? { start: 0, width: 0 };
      const offset = getOffsetToShow(chip, row.current, margin);
      if (offset !== undefined) scrollView.current?.scrollTo({ x: offset, animated: true });
    },
    [autoScroll, margin],
  );

  useEffect(() => scrollIntoView(initialSelectedIndex), [scrollIntoView, initialSelectedIndex]);

  // Must come after the hooks, since React needs the same hooks in each render.
  if (chips.length === 0) return null;
  return (
    <View {...injectTestId(testID)}>
      <QuickLinks
        {...styleOverrides}
        scrollViewRef={scrollView}
        handleOnScroll={(offset) => {
          row.current.offset = offset;
        }}
        handleOnLayout={(width) => {
          row.current.width = width;
          scrollIntoView(initialSelectedIndex);
        }}
      >
        {chips.map((chip, index) => (
          <Chip
            key={chip.id}
            ref={chip.ref}
            text={chip.name}
            icon={chip.icon}
            selected={chip.selected}
            accessibilityLabel={chip.accessibilityLabel}
            iconAccessibilityLabel={chip.iconAccessibilityLabel}
            iconAccessible={chip.iconAccessible}
            testID={`chip-${chip.id}`}
            onPress={() => onPress?.(chip)}
            onIconPress={onIconPress && (() => onIconPress(chip, index))}
            onBoxLayout={({ nativeEvent: { layout } }) => {
              // The position is stored first, because scrollIntoView reads it from the map.
              positions.current.set(index, { start: layout.x, width: layout.width });
              if (chip.selected) scrollIntoView(index);
            }}
          />
        ))}
      </QuickLinks>
    </View>
  );
}

/**
 * memo drops the type parameter. The cast restores it, so handlers get the caller's own record
 * type.
 */
export const ChipsList = memo(ChipsListView) as typeof ChipsListView;
