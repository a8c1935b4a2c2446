import { createContext, type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dropTouch, endTouch, letPass, noteTouch } from './doublePress';

interface CaptureTouches {
  isCapturingTouches: boolean;
  captureTouches: (isCapturing: boolean) => void;
}

export const CaptureTouchesContext = createContext<CaptureTouches>({
  isCapturingTouches: false,
  captureTouches: () => undefined,
});

/** Lets what closes at any touch, such as a tooltip, swallow the next one wherever it falls. */
export function CaptureTouchesProvider({ children }: { children: ReactNode }) {
  const [isCapturingTouches, captureTouches] = useState(false);
  const value = useMemo(() => ({ isCapturingTouches, captureTouches }), [isCapturingTouches]);
  const claim = () => isCapturingTouches;
  return (
    <CaptureTouchesContext value={value}>
      <View
        style={styles.screen}
        onTouchStart={noteTouch}
        onTouchEnd={endTouch}
        onTouchCancel={dropTouch}
        onStartShouldSetResponderCapture={claim}
        onStartShouldSetResponder={letPass}
        onMoveShouldSetResponderCapture={claim}
        onResponderRelease={() => captureTouches(false)}
      >
        {children}
      </View>
    </CaptureTouchesContext>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
