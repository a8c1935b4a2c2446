import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

/**
 * Returns a number that is animated from 0 to the target, and on to each new target. Each step renders the caller,
 * which should therefore be small.
 */
export function useAnimatedNumber(target: number, duration: number): number {
  const [animated] = useState(() => new Animated.Value(0));
  const [current, setCurrent] = useState(0);
  const reached = useRef(current);
  reached.current = current;
  useEffect(() => {
    if (reached.current === target) return;
    const listener = animated.addListener(({ value }) => setCurrent(value));
    const animation = Animated.timing(animated, { toValue: target, duration, useNativeDriver: false });
    animation.start();
    return () => {
      animation.stop();
      animated.removeListener(listener);
    };
  }, [animated, target, duration]);
  return current;
}
