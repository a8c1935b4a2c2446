import { type ReactNode, useRef, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** The height in points of a header's title in the largest font. Two lines shrink until they are no higher. */
const MAX_HEIGHT = 51;

interface Props {
  /** How far the text shrinks before it takes a second line. */
  minScale?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Centres a line of text. A text that is too long shrinks before its end is cut off, or before it takes a second
 * line.
 */
export function FittedLine({ minScale = 2 / 3, style, children }: Props) {
  const sizes = useRef({ room: { width: 0 }, line: { width: 0, height: 0 } });
  const [scale, setScale] = useState(1);
  const measure = (part: 'room' | 'line') => (event: LayoutChangeEvent) => {
    sizes.current[part] = event.nativeEvent.layout;
    const { room, line } = sizes.current;
    setScale(room.width > 0 ? Math.min(1, room.width / line.width, MAX_HEIGHT / line.height) : 1);
  };

  return (
    <View style={[styles.room, style]} onLayout={measure('room')}>
      <View style={[styles.longest, { width: `${100 / minScale}%` }, { transform: [{ scale }] }]}>
        <View style={styles.line} onLayout={measure('line')}>
          {children}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { alignItems: 'center', overflow: 'hidden' },
  longest: { alignItems: 'center' },
  line: { maxWidth: '100%' },
});
