import { type ReactNode, useRef, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const SMALLEST_SCALE = 2 / 3;

/** Centers a line of text, and shrinks one that is too long before its end is cut off. */
export function FittedLine({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const widths = useRef({ room: 0, line: 0 });
  const [scale, setScale] = useState(1);
  const measure = (part: 'room' | 'line') => (event: LayoutChangeEvent) => {
    widths.current[part] = event.nativeEvent.layout.width;
    const { room, line } = widths.current;
    setScale(room > 0 && line > room ? room / line : 1);
  };

  return (
    <View style={[styles.room, style]} onLayout={measure('room')}>
      <View style={[styles.longest, { transform: [{ scale }] }]}>
        <View style={styles.line} onLayout={measure('line')}>
          {children}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { alignItems: 'center', overflow: 'hidden' },
  longest: { width: `${100 / SMALLEST_SCALE}%`, alignItems: 'center' },
  line: { maxWidth: '100%' },
});
