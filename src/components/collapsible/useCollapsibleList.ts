import { createContext, useContext, useEffect, useRef } from 'react';
import type { ScrollViewProps, StyleProp, ViewStyle } from 'react-native';
import { injectTestId } from '../testIds';
import { recordMissedTouch } from '../touches/repeatPress';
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

/** What a header asks of the list that drives it. */
export interface ListHost {
  /** Takes a list that has just been laid out. Answers what to call when that goes away. */
  attach: (scrollTo: (offset: number) => void) => () => void;
  minContentHeight?: number;
}

export const ListHostContext = createContext<ListHost | undefined>(undefined);

const SCROLL_EVENT_INTERVAL_MS = 16;

/** Fits a scrolling view under a header: its properties, and the notice to draw after it. */
export function useCollapsibleList<
  Props extends CollapsibleProps & Pick<ScrollViewProps, 'onContentSizeChange'>,
>(
  {
    headerHeight,
    onScroll,
    onScrollEnd,
    onContentSizeChange,
    disableAnimations = false,
    onRefresh,
    verticalOffset,
    contentContainerStyle,
    style,
    testID = 'screen-body',
    ...others
  }: Props,
  scrollTo: (offset: number) => void,
) {
  const inset = disableAnimations ? 0 : headerHeight;
  const { refreshControl, refreshError } = usePullToRefresh(onRefresh, inset, verticalOffset);

  const nearestHost = useContext(ListHostContext);
  const host = onScroll && !disableAnimations ? nearestHost : undefined;
  const detach = useRef<() => void>(undefined);
  useEffect(
    () => () => {
      detach.current?.();
      detach.current = undefined;
    },
    [],
  );

  const listProps = {
    scrollEventThrottle: SCROLL_EVENT_INTERVAL_MS,
    keyboardShouldPersistTaps: 'handled' as const,
    // A touch that stops the list presses nothing in it.
    onResponderGrant: recordMissedTouch,
    ...(!disableAnimations && { onScroll, onScrollEndDrag: onScrollEnd, onMomentumScrollEnd: onScrollEnd }),
    ...others,
    ...injectTestId(testID),
    refreshControl,
    onContentSizeChange: (width: number, height: number) => {
      detach.current ??= host?.attach(scrollTo);
      onContentSizeChange?.(width, height);
    },
    contentContainerStyle: [{ paddingTop: inset, minHeight: host?.minContentHeight }, contentContainerStyle],
    style: [{ marginTop: headerHeight - inset }, style],
  };
  return { listProps, refreshError };
}
