import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useState } from 'react';
import { Animated, type ScrollViewProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { injectTestId } from '../testIds';
import { usePullToRefresh } from './usePullToRefresh';

export interface CollapsibleProps {
  /** Height of the header that lies over the list's start. */
  headerHeight: number;
  /** A handler, or the animated event that the header follows. */
  onScroll?: ScrollViewProps['onScroll'];
  /** Called when a drag ends, and when the list comes to rest after it. */
  onScrollEnd?: ScrollViewProps['onMomentumScrollEnd'];
  /** The header stays as it is: the list starts below it and reports no scrolling. */
  disableAnimations?: boolean;
  /** Turns pull-to-refresh on. */
  onRefresh?: () => Promise<unknown>;
  /** Moves the notice of a failed refresh up. */
  verticalOffset?: number;
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export interface CollapsibleFlatListProps<Item>
  extends Omit<FlashListProps<Item>, keyof CollapsibleProps | 'refreshing' | 'refreshControl'>,
    CollapsibleProps {
  ref?: Ref<FlashListRef<Item>>;
}

const SCROLL_INTERVAL = 16;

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

/** The list of screens whose header collapses as they scroll. */
export function CollapsibleFlatList<Item>({
  headerHeight,
  onScroll,
  onScrollEnd,
  disableAnimations = false,
  onRefresh,
  verticalOffset,
  contentContainerStyle,
  style,
  testID = 'screen-body',
  ...others
}: CollapsibleFlatListProps<Item>) {
  // A header that grows later pushes the list down: its content would jump if the inset changed.
  const [firstHeight] = useState(headerHeight);
  const inset = disableAnimations ? 0 : firstHeight;
  const { refreshControl, refreshError } = usePullToRefresh(onRefresh, inset, verticalOffset);

  return (
    <>
      <AnimatedList
        scrollEventThrottle={SCROLL_INTERVAL}
        // New rows above the first would otherwise stay out of sight.
        maintainVisibleContentPosition={{ disabled: true }}
        {...others}
        {...injectTestId(testID)}
        {...(!disableAnimations && {
          onScroll,
          onScrollEndDrag: onScrollEnd,
          onMomentumScrollEnd: onScrollEnd,
        })}
        refreshControl={refreshControl}
        contentContainerStyle={[{ paddingTop: inset }, contentContainerStyle]}
        style={[{ marginTop: headerHeight - inset }, style]}
      />
      {refreshError}
    </>
  );
}
