import {
  type ComponentType,
  cloneElement,
  createElement,
  isValidElement,
  type ReactElement,
  type Ref,
  type RefObject,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  type HostInstance,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { useKeyboard } from '../device/useKeyboard';
import { injectTestId } from '../testIds';
import { getDistanceToField, getOverlap } from './keyboardLayout';

interface Positioned {
  style?: StyleProp<ViewStyle>;
}

export interface KeyboardAwareScrollViewHandle {
  scrollToInput: (input: RefObject<HostInstance | null>) => void;
  scrollTo: ScrollView['scrollTo'];
}

interface Props extends Omit<ScrollViewProps, 'ref'> {
  /** Floats above the keyboard, or above the bottom of the safe area. */
  snackbar?: ComponentType<Positioned> | ReactElement<Positioned>;
  ref?: Ref<KeyboardAwareScrollViewHandle>;
}

const SNACKBAR_DISTANCE = 8;

/**
 * A scroll view that only scrolls if its content doesn't fit above the keyboard. It keeps the focused text field
 * visible.
 */
export function KeyboardAwareScrollView({
  snackbar,
  testID = 'keyboard-aware-scroll-view',
  ref,
  children,
  ...others
}: Props) {
  const scrollView = useRef<ScrollView>(null);
  const { bottom } = useSafeAreaInsets();
  const { visible: isKeyboardVisible, coordinates } = useKeyboard();
  const keyboardTop = isKeyboardVisible ? coordinates?.screenY : undefined;
  const [contentHeight, setContentHeight] = useState(0);
  const [isScrollable, setIsScrollable] = useState(false);
  const [keyboardInset, setKeyboardInset] = useState(0);
  // Android has no `contentInset`, and the app's edge-to-edge window doesn't shrink for the keyboard. So a spacer at
  // the end of the content replaces the inset.
  const spacerHeight = operatingSystem === 'android' ? keyboardInset : 0;

  const fitToKeyboard = useCallback(() => {
    const view = scrollView.current?.getNativeScrollRef()?.getBoundingClientRect();
    if (!view) return;
    const overlap = getOverlap(view, keyboardTop);
    const isTooLong = contentHeight > view.height - overlap;
    setIsScrollable(isTooLong);
    setKeyboardInset(overlap);
    if (!isTooLong) scrollView.current?.scrollTo({ y: 0, animated: true });
  }, [keyboardTop, contentHeight]);

  useEffect(fitToKeyboard, [fitToKeyboard]);

  const showFocusedInput = () => {
    const view = scrollView.current?.getNativeScrollRef();
    const input = isKeyboardVisible && TextInput.State.currentlyFocusedInput();
    if (!view || !input || !view.contains(input)) return;
    const frame = view.getBoundingClientRect();
    const overlap = getOverlap(frame, keyboardTop);
    const distance = getDistanceToField(input.getBoundingClientRect(), frame, overlap);
    if (distance) scrollView.current?.scrollTo({ y: Math.max(0, view.scrollTop + distance) });
  };

  // Also runs once the inset is set: without it, the last lines can't be scrolled into view.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when the keyboard or the inset changes
  useEffect(showFocusedInput, [keyboardTop, keyboardInset]);

  const scrollToInput = (input: RefObject<HostInstance | null>) => {
    const view = scrollView.current?.getNativeScrollRef();
    if (!view || !input.current) return;
    const { bottom: inputEnd } = input.current.getBoundingClientRect();
    const end = inputEnd - view.getBoundingClientRect().top + view.scrollTop;
    if (end > keyboardInset) scrollView.current?.scrollTo({ y: end - keyboardInset, animated: true });
  };

  useImperativeHandle(ref, () => ({
    scrollToInput,
    scrollTo: (...position) => scrollView.current?.scrollTo(...position),
  }));

  const snackbarStyle = { bottom: (keyboardInset || bottom) + SNACKBAR_DISTANCE, zIndex: 9999 };
  return (
    <>
      <ScrollView
        ref={scrollView}
        scrollEnabled={isScrollable}
        contentInset={{ top: 0, right: 0, bottom: keyboardInset, left: 0 }}
        onContentSizeChange={(_, height) => {
          setContentHeight(height - spacerHeight);
          if (spacerHeight) showFocusedInput();
        }}
        onLayout={fitToKeyboard}
        onFocus={showFocusedInput}
        keyboardShouldPersistTaps="handled"
        {...others}
        {...injectTestId(testID)}
      >
        {children}
        {spacerHeight ? <View style={{ height: spacerHeight }} /> : null}
      </ScrollView>
      {isValidElement(snackbar)
        ? cloneElement(snackbar, { style: snackbarStyle })
        : snackbar && createElement(snackbar, { style: snackbarStyle })}
    </>
  );
}
