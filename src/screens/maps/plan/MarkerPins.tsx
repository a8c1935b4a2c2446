import { memo, type ReactNode, useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import Reanimated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Icon } from '@/components/icons/Icon';
import { MARKER_TYPES_DATA, type MarkerType } from '@/components/maps/markerTypes';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/localeContext';
import { useStylesContext } from '@/theme';
import type { FloorPlanMarker } from '../namedMarkers';
import { mapTestIds } from '../testIds';
import { useMarkerScale } from './animations';
import {
  type FittedImage,
  getEdgeShift,
  ICON_SIZE,
  type Point,
  toImagePoint,
  type Viewport,
} from './geometry';
import type { PinTouch } from './tooltipPlacement';

interface Layer {
  image: FittedImage;
  viewport: Viewport;
  /** Is told of a press on any pin but the selected one. */
  onClickMarker: (touch: PinTouch, markerId: string) => void;
}

export interface MarkerPinsProps extends Layer {
  markers: readonly FloorPlanMarker[];
  activeMarkerId?: string;
  /** Shows at the selected pin once that has grown. */
  tooltip?: ReactNode;
}

/** Fewer come with the picture, which has its own cost. */
const PINS_AT_FIRST = 10;
const PINS_AT_ONCE = 45;

/** How many of the pins are drawn by now. Hundreds at once would hold the screen up, so some join with each frame. */
function useDrawnCount(total: number): number {
  const [count, setCount] = useState(PINS_AT_FIRST);
  // Those that a filter brings back come in the same way.
  if (count > total + PINS_AT_ONCE) setCount(total + PINS_AT_ONCE);
  useEffect(() => {
    if (count >= total) return;
    const frame = requestAnimationFrame(() => setCount(count + PINS_AT_ONCE));
    return () => cancelAnimationFrame(frame);
  }, [count, total]);
  return count;
}

/** The pins on a plan's picture. They keep their size by following the zoom, without being drawn again. */
export function MarkerPins({
  markers,
  activeMarkerId,
  tooltip,
  ...layer
}: MarkerPinsProps & { zoom: SharedValue<number> }) {
  const drawnCount = useDrawnCount(markers.length);
  return markers.map(({ id, location, coordinates }, index) => {
    const isSelected = id === activeMarkerId;
    if (index >= drawnCount && !isSelected) return null;
    return (
      <Pin
        key={id}
        {...layer}
        id={id}
        name={location.name}
        type={location.type}
        x={coordinates.x}
        y={coordinates.y}
        isSelected={isSelected}
        tooltip={isSelected && tooltip}
      />
    );
  });
}

/** Plain values, so that markers which are read again draw only the pins that changed. */
interface PinProps extends Layer, Point {
  id: string;
  name: string;
  type: MarkerType;
  isSelected: boolean;
  tooltip: ReactNode;
  zoom: SharedValue<number>;
}

const Pin = memo(function Pin({
  id,
  name,
  type,
  x,
  y,
  isSelected,
  tooltip,
  zoom,
  image,
  viewport,
  onClickMarker,
}: PinProps) {
  const { translate } = useLocale();
  const look = useStylesContext().styles.screens.eventGuide.interactiveVenueMap;
  const { style: growth, isGrown } = useMarkerScale(isSelected);
  // Not one style for all: each view that joins a shared style has it applied to all the others again.
  const steadySize = useAnimatedStyle(() => ({ transform: [{ scale: 1 / zoom.value }] }));
  const point = toImagePoint({ x, y }, image);
  const shift = getEdgeShift(point, image, viewport);
  const place = { left: point.x - ICON_SIZE / 2, top: point.y - ICON_SIZE / 2, zIndex: isSelected ? 2 : 1 };
  const ring = isSelected ? look.markerZoomStyle : look.markerStyle;
  const icon = { name: MARKER_TYPES_DATA[type].iconName, useOriginalColor: true };
  // The shift lies inside what keeps its size, so zooming in doesn't carry the pin away from its place.
  const shifted = { left: shift.x, top: shift.y };
  return (
    <Reanimated.View style={[look.markerContainer, styles.pin, place, steadySize]}>
      <Pressable
        role="button"
        aria-label={translate('FloorPlan-MarkerPin-AccessibilityLabel', { markerName: name })}
        onPress={({ nativeEvent }) => !isSelected && onClickMarker(nativeEvent, id)}
        hitSlop={6}
        style={[styles.pin, styles.middle, shifted]}
        {...injectTestId(`${mapTestIds.MAP}-marker-${id}`)}
      >
        {growth ? (
          <Animated.View style={[ring, growth]}>
            <Icon {...icon} style={styles.pin} />
          </Animated.View>
        ) : (
          <Icon {...icon} style={[ring, styles.pin, styles.ringed]} />
        )}
      </Pressable>
      {isGrown && <View style={[styles.pin, styles.above, shifted]}>{tooltip}</View>}
    </Reanimated.View>
  );
});

const styles = StyleSheet.create({
  pin: { width: ICON_SIZE, height: ICON_SIZE },
  ringed: { borderRadius: ICON_SIZE, boxSizing: 'content-box' },
  above: { position: 'absolute', pointerEvents: 'box-none' },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
