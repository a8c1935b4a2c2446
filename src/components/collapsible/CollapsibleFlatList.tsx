import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useRef } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { type CollapsibleProps, useCollapsibleList } from './useCollapsibleList';
import { useMergedRefs } from './useMergedRefs';

export interface CollapsibleFlatListProps<Item>
  extends Omit<FlashListProps<Item>, keyof CollapsibleProps | 'refreshing' | 'refreshControl'>,
    CollapsibleProps {
  ref?: Ref<FlashListRef<Item>>;
}

interface ListProps<Item> extends Omit<FlashListProps<Item>, 'style'> {
  ref?: Ref<FlashListRef<Item>>;
  style?: StyleProp<ViewStyle>;
}

/** Takes styles in every form, as the animated component hands them on. */
const List = <Item,>({ style, ...others }: ListProps<Item>) => (
  <FlashList {...others} style={StyleSheet.flatten(style)} />
);

// The type of an animated component loses that of the rows.
const AnimatedList = Animated.createAnimatedComponent(List) as unknown as typeof List;

/** What phones draw ahead by themselves. A browser would draw twice as many rows that nobody sees. */
const DRAW_DISTANCE = 250;

/** The list of screens whose header collapses as they scroll. */
export function CollapsibleFlatList<Item>({ ref, ...props }: CollapsibleFlatListProps<Item>) {
  const list = useRef<FlashListRef<Item>>(null);
  const { listProps, refreshError } = useCollapsibleList(props, (offset) =>
    list.current?.scrollToOffset({ offset, animated: false }),
  );
  const mergedRefs = useMergedRefs(list, ref);
  return (
    <>
      <AnimatedList
        // New rows above the first would otherwise stay out of sight.
        maintainVisibleContentPosition={{ disabled: true }}
        drawDistance={DRAW_DISTANCE}
        {...listProps}
        // In a browser the list would take the focus from a field whenever it moves, not only when it is dragged.
        {...(operatingSystem === 'web' && { keyboardDismissMode: 'none' })}
        ref={mergedRefs}
      />
      {refreshError}
    </>
  );
}
