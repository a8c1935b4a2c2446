/*
 * Keeps the zoom state of a photo in shared values, which the gestures change and the animated
 * style reads. The offsets are in the photo's own unscaled units, so drags are divided by the
 * scale and the style multiplies by it again. Both gestures end in `settle`, which brings the
 * values back into their limits.
 */
import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { clampOffset, clampScale, getFitScale, type Size } from './photoGeometry';

/**
 * Returns the gestures and the animated style for zooming a photo with two fingers and moving it with one. At first,
 * the photo fits into the window.
 */
export function useZoom(photo: Size) {
  const { width, height } = useWindowDimensions();
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const scaleBefore = useSharedValue(1);
  const offsetBefore = useSharedValue({ x: 0, y: 0 });

  // Also runs when the window's size changes, for example on rotation. `photo` is compared by
  // identity, so a new object of the same size resets the zoom too.
  useEffect(() => {
    scale.value = getFitScale(photo, { width, height });
    x.value = 0;
    y.value = 0;
  }, [photo, width, height, scale, x, y]);

  const settle = () => {
    'worklet';
    // The scale comes first, since the limits of both offsets depend on it.
    scale.value = Math.max(scale.value, getFitScale(photo, { width, height }));
    x.value = withSpring(clampOffset(x.value, scale.value, photo.width, width));
    y.value = withSpring(clampOffset(y.value, scale.value, photo.height, height));
  };

  const pan = Gesture.Pan()
    .maxPointers(1)
    .shouldCancelWhenOutside(false)
    .onBegin(() => {
      offsetBefore.value = { x: x.value, y: y.value };
    })
    .onUpdate(({ translationX, translationY }) => {
      // At scale 2, a drag of 100 adds 50 to the offset, which the style shows as 100 again.
      x.value = offsetBefore.value.x + translationX / scale.value;
      y.value = offsetBefore.value.y + translationY / scale.value;
    })
    .onEnd(settle);

  const pinch = Gesture.Pinch()
    .shouldCancelWhenOutside(false)
    .onBegin(() => {
      scaleBefore.value = scale.value;
    })
    .onUpdate((event) => {
      scale.value = clampScale(scaleBefore.value * event.scale, photo, { width, height });
    })
    .onEnd(settle);

  const zoomStyle = useAnimatedStyle(() => {
    const shownScale = clampScale(scale.value, photo, { width, height });
    return {
      transform: [
        { translateX: x.value * shownScale },
        { translateY: y.value * shownScale },
        { scale: shownScale },
      ],
    };
  });

  return { gesture: Gesture.Simultaneous(pan, pinch), zoomStyle };
}
