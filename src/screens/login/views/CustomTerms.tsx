/*
 * Shows a title and a long text above a decline and an accept button, and keeps accept disabled
 * until the text counts as read. `useReadStatus` combines the scroll view's measured heights, its
 * scroll events and the screen reader state into one `isRead` flag. That flag stays set until the
 * component unmounts. Being offline disables both buttons, whatever has been read.
 */
import { useContext, useRef, useState } from 'react';
import { type NativeScrollEvent, ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { TextButton } from '@/components/buttons/TextButton';
import { setAccessibilityFocus } from '@/components/device/accessibilityFocus';
import { useScreenReaderEnabled } from '@/components/device/useScreenReaderEnabled';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { centeredColumn } from '@/components/tabletLayout';
import { getTextColor, ThemeContext } from '@/theme';
import { loginTestIds } from '../testIds';
import { useLoginScreenStyles } from './useLoginScreenStyles';

interface Props {
  title: string;
  /**
   * Split at line breaks, with one `Text` per line. An empty line is drawn as a space, which keeps
   * its height, and is not accessible, so screen readers don't stop at it.
   */
  body: string;
  declineLabel: string;
  acceptLabel: string;
  isOffline: boolean;
  onDecline: () => void;
  onAccept: () => Promise<void>;
}

/** Scrolling stops at a whole pixel, which may be just short of the text's end. */
const SCROLL_TOLERANCE = 1;

/**
 * Tracks whether the user has seen the whole text. With a screen reader it always counts as read, since screen readers
 * don't need to scroll.
 */
function useReadStatus() {
  const hasScreenReader = useScreenReaderEnabled();
  const [visibleHeight, setVisibleHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const [isRead, setIsRead] = useState(false);
  // Both heights start at 0, so without the first check 0 + 1 >= 0 would count the text as read
  // before it is measured. With 600 visible, a text of 600.6 fits (601 >= 600.6), but one of 640
  // has to be scrolled.
  const fits = contentHeight > 0 && visibleHeight + SCROLL_TOLERANCE >= contentHeight;
  // Setting state while rendering makes React render again at once, and the `!isRead` check keeps
  // that from looping. Text that grows later, or a screen reader that is turned off, doesn't reset
  // the flag.
  if (!isRead && (hasScreenReader || fits)) setIsRead(true);

  // Also handles the end of momentum scrolling: `onScroll` is throttled to 300 ms, so its last
  // event may come from before the text came to rest.
  const onScroll = ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    // The offset is the top edge of the visible part, so adding the height gives its bottom edge.
    // For a text of 1000.5, an offset of 400 and a height of 600 are enough, since 401 + 600 >=
    // 1000.5.
    if (contentOffset.y + layoutMeasurement.height + SCROLL_TOLERANCE >= contentSize.height) setIsRead(true);
  };
  return { isRead, setVisibleHeight, setContentHeight, onScroll };
}

export function CustomTerms({
  title,
  body,
  declineLabel,
  acceptLabel,
  isOffline,
  onDecline,
  onAccept,
}: Props) {
  const styles = useLoginScreenStyles().customTerms;
  const { theme } = useContext(ThemeContext);
  // The bottom inset goes into both the height and the padding of the button bar. Height includes
  // padding in React Native, so a bar of 64 with an inset of 34 becomes 98 and still has 64 for
  // its buttons.
  const { top, bottom } = useSafeAreaInsets();
  const heading = useRef<Text>(null);
  const { isRead, setVisibleHeight, setContentHeight, onScroll } = useReadStatus();
  const [isAccepting, setIsAccepting] = useState(false);

  // The accept button shows its loading state from the press until the promise of `onAccept`
  // resolves.
  async function accept(): Promise<void> {
    setIsAccepting(true);
    await onAccept();
    setIsAccepting(false);
  }

  return (
    <View
      // Keeps Android from drawing the elevated button bar above the following views, such as the offline snackbar.
      collapsable={false}
      style={[styles.container, { paddingTop: top }]}
      onLayout={() => setAccessibilityFocus(heading)}
    >
      <ThemedStatusBar backgroundColor={styles.container.backgroundColor} />
      <ScrollView
        tabIndex={0}
        style={styles.scrollView}
        contentContainerStyle={[styles.scrollViewContent, centeredColumn]}
        scrollEventThrottle={300}
        onScroll={onScroll}
        onMomentumScrollEnd={onScroll}
        onLayout={({ nativeEvent }) => setVisibleHeight(nativeEvent.layout.height)}
        onContentSizeChange={(_width, height) => setContentHeight(height)}
      >
        <Text ref={heading} role="heading" style={styles.titleText} testID={loginTestIds.TERMS_HEADER}>
          {title}
        </Text>
        <View testID={loginTestIds.TERMS_BODY}>
          {body.split(/\r?\n/).map((line, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the text stays as it is
            <Text key={position} accessible={line !== ''} style={styles.text}>
              {line || ' '}
            </Text>
          ))}
        </View>
      </ScrollView>
      <View style={[styles.buttonBar, { height: styles.buttonBar.height + bottom, paddingBottom: bottom }]}>
        <View style={[styles.buttonContainer, centeredColumn]}>
          <TextButton
            label={declineLabel}
            textColor={getTextColor(theme, styles.buttonBar.backgroundColor)}
            disabled={isOffline}
            testID={loginTestIds.TERMS_DECLINE}
            onPress={onDecline}
          />
          <ContainedButton
            label={acceptLabel}
            backgroundColor={styles.container.backgroundColor}
            disabled={!isRead || isOffline}
            loading={isAccepting}
            testID={loginTestIds.TERMS_ACCEPT}
            onPress={accept}
          />
        </View>
      </View>
    </View>
  );
}
