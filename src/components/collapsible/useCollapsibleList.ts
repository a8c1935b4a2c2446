import { createContext, useContext, useEffect, useRef } from 'react';
import {
  type ColorValue,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { injectTestId } from '../testIds';
import { recordMissedTouch } from '../touches/repeatPress';
import { PULLABLE_CONTENT, usePullToRefresh } from './usePullToRefresh';

export interface CollapsibleProps {
  /** The height of the header that covers the start of the list, in points. */
  headerHeight: number;
  /** A scroll handler, or the `Animated.event` that the header follows. */
  onScroll?: ScrollViewProps['onScroll'];
  /** Called when the user stops dragging, and when the list comes to rest afterwards. */
  onScrollEnd?: ScrollViewProps['onMomentumScrollEnd'];
  /** Whether the header stays as it is. The list then starts below the header, and doesn't call `onScroll`. */
  disableAnimations?: boolean;
  /** Enables pull-to-refresh. */
  onRefresh?: () => Promise<unknown>;
  /** The color behind the spinner of pull-to-refresh. By default, that of the list. */
  refreshBackgroundColor?: ColorValue;
  /** How far the message about a failed refresh moves up, in points. */
  verticalOffset?: number;
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Connects a list with the header that follows its scrolling. */
export interface ListHost {
  /**
   * Called with the list's scroll function after the first layout. Returns the function to call when the list
   * unmounts.
   */
  attach: (scrollTo: (offset: number) => void) => () => void;
  minContentHeight?: number;
}

export const ListHostContext = createContext<ListHost | undefined>(undefined);

const SCROLL_EVENT_INTERVAL_MS = 16;

/**
 * Returns the properties that fit a scroll view under a header, and the message to render after the scroll view if a
 * refresh has failed.
 */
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
    refreshBackgroundColor = StyleSheet.flatten(style)?.backgroundColor,
    testID = 'screen-body',
    ...others
  }: Props,
  scrollTo: (offset: number) => void,
) {
  const inset = disableAnimations ? 0 : headerHeight;
  const { refreshControl, refreshError } = usePullToRefresh(onRefresh, {
    spinnerOffset: inset,
    snackbarOffset: verticalOffset,
    backgroundColor: refreshBackgroundColor,
  });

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
    // React Native calls this when the list itself takes a touch, for example one that stops the scrolling. Such a
    // touch presses nothing, so the next press doesn't count as an accidental repetition.
    onResponderGrant: recordMissedTouch,
    ...(!disableAnimations && { onScroll, onScrollEndDrag: onScrollEnd, onMomentumScrollEnd: onScrollEnd }),
    ...others,
    ...injectTestId(testID),
    refreshControl,
    onContentSizeChange: (width: number, height: number) => {
      detach.current ??= host?.attach(scrollTo);
      onContentSizeChange?.(width, height);
    },
    contentContainerStyle: [
      PULLABLE_CONTENT,
      { paddingTop: inset, minHeight: host?.minContentHeight },
      contentContainerStyle,
    ],
    style: [{ marginTop: headerHeight - inset }, style],
  };
  return { listProps, refreshError };
}
