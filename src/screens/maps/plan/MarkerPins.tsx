import { memo, type ReactNode, useEffect, useMemo, useState } from 'react';
import { Animated, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import Reanimated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Icon, MarkerGlyph } from '@/components/icons/Icon';
import { MARKER_TYPES_DATA, type MarkerType } from '@/components/maps/markerTypes';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/localeContext';
import type { Translate } from '@/localization/translate';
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
const PINS_AT_ONCE = 125;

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

/**
 * The pins on a plan's picture. Their layer is laid out as large as the zoom shows the picture, and undoes the zoom.
 * So one animated view keeps all of them at their places and their size, without any being drawn again.
 */
export function MarkerPins({
  markers,
  activeMarkerId,
  tooltip,
  zoom,
  ...layer
}: MarkerPinsProps & { zoom: SharedValue<number> }) {
  const drawnCount = useDrawnCount(markers.length);
  const look = usePinStyles();
  const { translate } = useLocale();
  const { width, height } = layer.image;
  const unzoomed = useAnimatedStyle(() => ({
    width: width * zoom.value,
    height: height * zoom.value,
    transform: [{ scale: 1 / zoom.value }],
  }));
  return (
    <Reanimated.View style={[styles.layer, unzoomed]}>
      {markers.map(({ id, location, coordinates }, index) => {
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
            look={look}
            translate={translate}
          />
        );
      })}
    </Reanimated.View>
  );
}

/** One style sheet for all pins, which is worked out once instead of by each of them. */
function usePinStyles() {
  const look = useStylesContext().styles.screens.eventGuide.interactiveVenueMap;
  return useMemo(
    () =>
      StyleSheet.create({
        box: { ...look.markerContainer, ...PIN_SIZE, alignItems: 'center', justifyContent: 'center' },
        disc: { ...look.markerStyle, borderWidth: 0, borderRadius: ICON_SIZE / 2 },
        ring: { ...look.markerStyle },
        selectedRing: { ...look.markerZoomStyle },
      }),
    [look],
  );
}

/** In shares of the layer, which grow with the zoom, and margins, which don't. */
function placePin(coordinates: Point, image: FittedImage, viewport: Viewport): ViewStyle {
  const point = toImagePoint(coordinates, image);
  const shift = getEdgeShift(point, image, viewport);
  return {
    left: `${(100 * point.x) / image.width}%`,
    top: `${(100 * point.y) / image.height}%`,
    marginLeft: shift.x - ICON_SIZE / 2,
    marginTop: shift.y - ICON_SIZE / 2,
  };
}

/** Plain values, so that markers which are read again draw only the pins that changed. */
interface PinProps extends Layer, Point {
  id: string;
  name: string;
  type: MarkerType;
  isSelected: boolean;
  tooltip: ReactNode;
  look: ReturnType<typeof usePinStyles>;
  translate: Translate;
}

const Pin = memo(function Pin({
  id,
  name,
  type,
  x,
  y,
  isSelected,
  tooltip,
  look,
  translate,
  image,
  viewport,
  onClickMarker,
}: PinProps) {
  const { style: growth, isGrown } = useMarkerScale(isSelected);
  const { iconName, iconColor } = MARKER_TYPES_DATA[type];
  const place = [placePin({ x, y }, image, viewport), isSelected && styles.selected];
  return (
    <>
      <Pressable
        role="button"
        aria-label={translate('FloorPlan-MarkerPin-AccessibilityLabel', { markerName: name })}
        onPress={({ nativeEvent }) => !isSelected && onClickMarker(nativeEvent, id)}
        hitSlop={6}
        style={[look.box, place, !growth && [look.disc, { backgroundColor: iconColor }]]}
        {...injectTestId(`${mapTestIds.MAP}-marker-${id}`)}
      >
        {growth ? (
          <Animated.View style={[isSelected ? look.selectedRing : look.ring, growth]}>
            <Icon name={iconName} useOriginalColor style={PIN_SIZE} />
          </Animated.View>
        ) : (
          <MarkerGlyph name={iconName} />
        )}
      </Pressable>
      {isGrown && <View style={[styles.tooltip, place]}>{tooltip}</View>}
    </>
  );
});

const PIN_SIZE = { width: ICON_SIZE, height: ICON_SIZE };

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, top: 0, transformOrigin: 'top left', pointerEvents: 'box-none' },
  selected: { zIndex: 1 },
  tooltip: { ...PIN_SIZE, position: 'absolute', pointerEvents: 'box-none' },
});
