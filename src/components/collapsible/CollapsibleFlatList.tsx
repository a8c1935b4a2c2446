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

/** Flattens its style, because the animated component may pass on nested styles. */
const List = <Item,>({ style, ...others }: ListProps<Item>) => (
  <FlashList {...others} style={StyleSheet.flatten(style)} />
);

// The type of an animated component loses the type of the list's items.
const AnimatedList = Animated.createAnimatedComponent(List) as unknown as typeof List;

/**
 * The default of FlashList 2 on phones, in points. In browsers, the default renders twice as many rows out of view.
 */
const DRAW_DISTANCE = 250;

/** The list for screens whose header collapses as the user scrolls. */
export function CollapsibleFlatList<Item>({ ref, ...props }: CollapsibleFlatListProps<Item>) {
  const list = useRef<FlashListRef<Item>>(null);
  const { listProps, refreshError } = useCollapsibleList(props, (offset) =>
    list.current?.scrollToOffset({ offset, animated: false }),
  );
  const mergedRefs = useMergedRefs(list, ref);
  return (
    <>
      <AnimatedList
        // FlashList 2 would otherwise keep the first row in place, and new rows above it out of view.
        maintainVisibleContentPosition={{ disabled: true }}
        drawDistance={DRAW_DISTANCE}
        {...listProps}
        // With "on-drag", react-native-web 0.21 takes the focus from text fields whenever the list scrolls, not only
        // when the user drags it.
        {...(operatingSystem === 'web' && { keyboardDismissMode: 'none' })}
        ref={mergedRefs}
      />
      {refreshError}
    </>
  );
}
