import { Image } from 'expo-image';
import type { Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ResumableZoom, type ResumableZoomRefType, useTransformationState } from 'react-native-zoom-toolkit';
import { injectTestId } from '@/components/testIds';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { useStylesContext } from '@/theme';
import { mapTestIds } from '../testIds';
import { MarkerPins, type MarkerPinsProps } from './MarkerPins';

/** In multiples of the whole plan, which is the smallest view. */
const FLOOR_PLAN_IMAGE_ZOOM_LEVEL = { MAX: 2.5, MAX_IOS: 50 };
const MAX_ZOOM = FLOOR_PLAN_IMAGE_ZOOM_LEVEL[operatingSystem === 'android' ? 'MAX' : 'MAX_IOS'];

/** In milliseconds. */
const UNREACHABLE_DURATION_MS = 24 * 60 * 60 * 1000;

export type ZoomHandle = ResumableZoomRefType;

interface Props extends MarkerPinsProps {
  name: string;
  imageUrl: string;
  /** Something covers the plan. */
  isCovered: boolean;
  /** The picture was pressed, or people begin to move it. */
  onTouchPlan: () => void;
  ref: Ref<ZoomHandle>;
}

/** The picture with its pins, to pinch and pan. */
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
        // The library would report a press on a pin as a tap as well.
        tapsEnabled={false}
        // Its long press would take the touch from a pin that is held.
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
              // Android ends the app over a picture that is too large to draw, and shrinks only such a one.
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
