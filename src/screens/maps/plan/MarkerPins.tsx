import { memo, type ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import Reanimated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Icon } from '@/components/icons/Icon';
import { MARKER_TYPES_DATA } from '@/components/maps/markerTypes';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/localeContext';
import { useStylesContext } from '@/theme';
import type { FloorPlanMarker } from '../namedMarkers';
import { mapTestIds } from '../testIds';
import { useMarkerScale } from './animations';
import { type FittedImage, getEdgeShift, ICON_SIZE, toImagePoint, type Viewport } from './geometry';
import type { PinTouch } from './tooltipPlacement';

interface Layer {
  image: FittedImage;
  viewport: Viewport;
  /** Is told of a press on any pin but the selected one. */
  onClickMarker: (touch: PinTouch, marker: FloorPlanMarker) => void;
}

export interface MarkerPinsProps extends Layer {
  markers: readonly FloorPlanMarker[];
  activeMarkerId?: string;
  /** Shows at the selected pin once that has grown. */
  tooltip?: ReactNode;
}

/** The pins on a plan's picture. They keep their size by following the zoom, without being drawn again. */
export function MarkerPins({
  markers,
  activeMarkerId,
  tooltip,
  zoom,
  ...layer
}: MarkerPinsProps & { zoom: SharedValue<number> }) {
  const steadySize = useSteadySize(zoom);
  return markers.map((marker) => {
    const isSelected = marker.id === activeMarkerId;
    return (
      <Pin
        key={marker.id}
        {...layer}
        marker={marker}
        isSelected={isSelected}
        tooltip={isSelected && tooltip}
        steadySize={steadySize}
      />
    );
  });
}

const useSteadySize = (zoom: SharedValue<number>) =>
  useAnimatedStyle(() => ({ transform: [{ scale: 1 / zoom.value }] }));

interface PinProps extends Layer {
  marker: FloorPlanMarker;
  isSelected: boolean;
  tooltip: ReactNode;
  steadySize: ReturnType<typeof useSteadySize>;
}

const Pin = memo(function Pin({
  marker,
  isSelected,
  tooltip,
  steadySize,
  image,
  viewport,
  onClickMarker,
}: PinProps) {
  const { translate } = useLocale();
  const look = useStylesContext().styles.screens.eventGuide.interactiveVenueMap;
  const growth = useMarkerScale(isSelected);
  const point = toImagePoint(marker.coordinates, image);
  const shift = getEdgeShift(point, image, viewport);
  const place = { left: point.x - ICON_SIZE / 2, top: point.y - ICON_SIZE / 2, zIndex: isSelected ? 2 : 1 };
  // The shift lies inside what keeps its size, so zooming in doesn't carry the pin away from its place.
  return (
    <Reanimated.View style={[look.markerContainer, styles.pin, place, steadySize]}>
      <View style={{ left: shift.x, top: shift.y }}>
        <Pressable
          role="button"
          aria-label={translate('FloorPlan-MarkerPin-AccessibilityLabel', {
            markerName: marker.location.name,
          })}
          onPress={({ nativeEvent }) => !isSelected && onClickMarker(nativeEvent, marker)}
          hitSlop={6}
          style={[styles.pin, styles.middle]}
          {...injectTestId(`${mapTestIds.MAP}-marker-${marker.id}`)}
        >
          <Animated.View style={[isSelected ? look.markerZoomStyle : look.markerStyle, growth.style]}>
            <Icon
              name={MARKER_TYPES_DATA[marker.location.type].iconName}
              useOriginalColor
              style={styles.pin}
            />
          </Animated.View>
        </Pressable>
        {growth.isGrown && tooltip}
      </View>
    </Reanimated.View>
  );
});

const styles = StyleSheet.create({
  pin: { width: ICON_SIZE, height: ICON_SIZE },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
