import { Image } from 'expo-image';
import type { Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ResumableZoom, type ResumableZoomRefType, useTransformationState } from 'react-native-zoom-toolkit';
import { injectTestId } from '@/components/testIds';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { useStylesContext } from '@/theme';
import { mapTestIds } from '../testIds';
import { MarkerPins, type MarkerPinsProps } from './MarkerPins';

/** The maximum scale. At 1, which is the minimum, the whole floor plan is visible. */
const FLOOR_PLAN_IMAGE_ZOOM_LEVEL = { MAX: 2.5, MAX_IOS: 50 };
const MAX_ZOOM = FLOOR_PLAN_IMAGE_ZOOM_LEVEL[operatingSystem === 'android' ? 'MAX' : 'MAX_IOS'];

/** A minimum duration for long presses that no touch reaches. It turns off the long press of the zoom library. */
const UNREACHABLE_DURATION_MS = 24 * 60 * 60 * 1000;

export type ZoomHandle = ResumableZoomRefType;

interface Props extends MarkerPinsProps {
  name: string;
  imageUrl: string;
  /** Whether something covers the floor plan. */
  isCovered: boolean;
  /** Called when the user presses the image, or starts to pan or zoom it. */
  onTouchPlan: () => void;
  ref: Ref<ZoomHandle>;
}

/** The floor plan's image with its pins, which users can zoom and pan. */
export function ZoomableFloorPlan({ name, imageUrl, isCovered, onTouchPlan, ref, ...pins }: Props) {
  const styles = useStylesContext().styles.screens.eventGuide.interactiveVenueMap;
  const { onUpdate, state } = useTransformationState('common');
  const { width, height } = pins.image;
  return (
    <View
      accessibilityElementsHidden={isCovered}
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
      style={layout.crop}
    >
      <ResumableZoom
        ref={ref}
        maxScale={MAX_ZOOM}
        extendGestures
        // react-native-zoom-toolkit 5 would report a press on a pin as a tap, too.
        tapsEnabled={false}
        // The library's long press would take the touch away from a pin that the user holds.
        longPressDuration={UNREACHABLE_DURATION_MS}
        onUpdate={onUpdate}
        onPanStart={onTouchPlan}
        onPinchStart={onTouchPlan}
      >
        <View style={{ width, height }}>
          <Pressable accessible={false} tabIndex={-1} onPress={onTouchPlan} style={styles.image}>
            <Image
              source={imageUrl}
              contentFit="fill"
              // The app crashes on Android if an image is too large to draw. With this prop, expo-image 57 shrinks
              // those images, and only those.
              allowDownscaling={operatingSystem === 'android'}
              accessible
              accessibilityLabel={name}
              accessibilityIgnoresInvertColors
              style={styles.image}
              {...injectTestId(`${mapTestIds.MAP}-image`)}
            />
          </Pressable>
          <MarkerPins {...pins} zoom={state.scale} />
        </View>
      </ResumableZoom>
    </View>
  );
}

const layout = StyleSheet.create({ crop: { flex: 1, overflow: 'hidden' } });
