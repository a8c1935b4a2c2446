import { createContext, type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { declineTouch, recordTouch, recordTouchEnd, resetTouch } from './repeatPress';

interface CaptureTouches {
  isCapturingTouches: boolean;
  captureTouches: (isCapturing: boolean) => void;
}

export const CaptureTouchesContext = createContext<CaptureTouches>({
  isCapturingTouches: false,
  captureTouches: () => undefined,
});

/**
 * Lets components that close at any touch, such as tooltips, capture the next touch on the whole screen. Also records
 * all touches for `isAccidentalRepeatPress`.
 */
export function CaptureTouchesProvider({ children }: { children: ReactNode }) {
  const [isCapturingTouches, captureTouches] = useState(false);
  const value = useMemo(() => ({ isCapturingTouches, captureTouches }), [isCapturingTouches]);
  const claim = () => isCapturingTouches;
  return (
    <CaptureTouchesContext value={value}>
      <View
        style={styles.screen}
        onTouchStart={recordTouch}
        onTouchEnd={recordTouchEnd}
        onTouchCancel={resetTouch}
        onStartShouldSetResponderCapture={claim}
        onStartShouldSetResponder={declineTouch}
        onMoveShouldSetResponderCapture={claim}
        onResponderRelease={() => captureTouches(false)}
      >
        {children}
      </View>
    </CaptureTouchesContext>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
