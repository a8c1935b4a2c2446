import { memo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import { ThemedStatusBar } from './ThemedStatusBar';

interface Props {
  styleOverrideKey?: string;
  backgroundColor?: string;
}

/** Extends a header behind the status bar, and covers the parts of the header that slide up. */
export const StatusBarBackground = memo(function StatusBarBackground({
  styleOverrideKey,
  backgroundColor,
}: Props) {
  const { safeAreaView } = useStylesContext(styleOverrideKey).styles.navigation.animatedHeader;
  const { top } = useSafeAreaInsets();
  return (
    <>
      <ThemedStatusBar styleOverrideKey={styleOverrideKey} />
      <View
        {...injectTestId('header-background-color')}
        style={[
          safeAreaView,
          { height: top, top: -top, zIndex: 1 },
          !!backgroundColor && { backgroundColor },
        ]}
      />
    </>
  );
});
