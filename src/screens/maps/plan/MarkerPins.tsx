import { memo, type ReactNode, useEffect, useMemo, useState } from 'react';
import { Animated, StyleSheet, TouchableWithoutFeedback, View, type ViewStyle } from 'react-native';
import Reanimated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Icon, type IconName, MarkerGlyph } from '@/components/icons/Icon';
import { MARKER_TYPES_DATA, type MarkerType } from '@/components/maps/markerTypes';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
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
  /** Called when any pin except the selected one is pressed. */
  onClickMarker: (touch: PinTouch, markerId: string) => void;
}

export interface MarkerPinsProps extends Layer {
  markers: readonly FloorPlanMarker[];
  activeMarkerId?: string;
  /** Shown at the selected pin once its animation has finished. */
  tooltip?: ReactNode;
}

/** Only a few pins render together with the image, which takes time itself. */
const INITIAL_PINS = 10;
const PINS_PER_FRAME = 250;

/**
 * Splits the pins into groups, and renders one more group with each frame. Hundreds of pins at once would block the
 * screen.
 */
function usePinGroups(markers: readonly FloorPlanMarker[]) {
  const groups = useMemo(() => {
    const starts = [0];
    for (let start = INITIAL_PINS; start < markers.length; start += PINS_PER_FRAME) starts.push(start);
    return starts.map((start, index) => markers.slice(start, starts[index + 1]));
  }, [markers]);
  const [count, setCount] = useState(1);
  // Pins that return after a filter was cleared are also rendered group by group.
  if (count > groups.length) setCount(groups.length);
  useEffect(() => {
    if (count >= groups.length) return;
    const frame = requestAnimationFrame(() => setCount(count + 1));
    return () => cancelAnimationFrame(frame);
  }, [count, groups]);
  return { groups, drawnCount: count };
}

/**
 * The pins on a floor plan's image. Their layer is as large as the zoomed image, but reverses the zoom's scale. So one
 * animated view keeps the position and size of all pins, without rendering any of them again.
 */
export function MarkerPins({
  markers,
  activeMarkerId,
  tooltip,
  zoom,
  image,
  viewport,
  onClickMarker,
}: MarkerPinsProps & { zoom: SharedValue<number> }) {
  const { groups, drawnCount } = usePinGroups(markers);
  const { width, height } = image;
  const unzoomed = useAnimatedStyle(() => ({
    width: width * zoom.value,
    height: height * zoom.value,
    transform: [{ scale: 1 / zoom.value }],
  }));
  return (
    <Reanimated.View style={[layout.layer, unzoomed]}>
      {groups.map((group, index) => {
        const active = group.filter(({ id }) => id === activeMarkerId);
        const hasActive = active.length > 0;
        return (
          <PinGroup
            // biome-ignore lint/suspicious/noArrayIndexKey: a group has no identity but its index
            key={index}
            markers={index < drawnCount ? group : active}
            activeMarkerId={hasActive ? activeMarkerId : undefined}
            tooltip={hasActive && tooltip}
            image={image}
            viewport={viewport}
            onClickMarker={onClickMarker}
          />
        );
      })}
    </Reanimated.View>
  );
}

/** Memoized, so that it renders again only when one of its pins changes. */
const PinGroup = memo(function PinGroup({ markers, activeMarkerId, tooltip, ...layer }: MarkerPinsProps) {
  const styles = usePinStyles();
  const { translate } = useLocale();
  return markers.map(({ id, location, coordinates }) => {
    const isSelected = id === activeMarkerId;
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
        styles={styles}
        translate={translate}
      />
    );
  });
});

/** Returns the styles for all pins, which are computed once instead of for each pin. */
function usePinStyles() {
  const styles = useStylesContext().styles.screens.eventGuide.interactiveVenueMap;
  return useMemo(() => {
    const box = {
      ...styles.markerContainer,
      ...PIN_BOX,
      alignItems: 'center',
      justifyContent: 'center',
      cursor: 'pointer',
    } as const;
    const disc = { ...box, ...styles.markerStyle, borderWidth: 0, borderRadius: ICON_SIZE / 2 };
    return StyleSheet.create({
      box,
      SESSION: { ...disc, backgroundColor: MARKER_TYPES_DATA.SESSION.iconColor },
      EXHIBITOR: { ...disc, backgroundColor: MARKER_TYPES_DATA.EXHIBITOR.iconColor },
      OTHER: { ...disc, backgroundColor: MARKER_TYPES_DATA.OTHER.iconColor },
      ring: { ...styles.markerStyle },
      selectedRing: { ...styles.markerZoomStyle },
    });
  }, [styles]);
}

/**
 * Returns the pin's position in percent of the layer, which grows with the zoom. The shift away from an edge is in
 * points, since it doesn't grow.
 */
function placePin(coordinates: Point, image: FittedImage, viewport: Viewport): ViewStyle {
  const point = toImagePoint(coordinates, image);
  const shift = getEdgeShift(point, image, viewport);
  return {
    left: `${(100 * point.x) / image.width}%`,
    top: `${(100 * point.y) / image.height}%`,
    ...(shift.x !== 0 && { marginLeft: PIN_BOX.marginLeft + shift.x }),
    ...(shift.y !== 0 && { marginTop: PIN_BOX.marginTop + shift.y }),
  };
}

/** The marker's fields as plain values, so that only changed pins render after the markers have been read again. */
interface PinProps extends Layer, Point {
  id: string;
  name: string;
  type: MarkerType;
  isSelected: boolean;
  tooltip: ReactNode;
  styles: ReturnType<typeof usePinStyles>;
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
  styles,
  translate,
  image,
  viewport,
  onClickMarker,
}: PinProps) {
  // Only pins that have been selected before are animated, since hundreds of animated views would be slow.
  const [isAnimated, setIsAnimated] = useState(isSelected);
  const [isGrown, setIsGrown] = useState(false);
  if (isSelected && !isAnimated) setIsAnimated(true);
  const { iconName } = MARKER_TYPES_DATA[type];
  const positionStyle = placePin({ x, y }, image, viewport);
  return (
    <>
      {/* Hundreds of `Pressable`s would be slow, and pins don't need their features. */}
      <TouchableWithoutFeedback
        onPress={({ nativeEvent }) => !isSelected && onClickMarker(nativeEvent, id)}
        hitSlop={6}
      >
        <View
          role="button"
          aria-label={translate('FloorPlan-MarkerPin-AccessibilityLabel', { markerName: name })}
          style={[isAnimated ? styles.box : styles[type], positionStyle, isSelected && layout.selected]}
          {...injectTestId(`${mapTestIds.MAP}-marker-${id}`)}
        >
          {isAnimated ? (
            <GrowingMarker
              iconName={iconName}
              isSelected={isSelected}
              onGrown={setIsGrown}
              style={isSelected ? styles.selectedRing : styles.ring}
            />
          ) : (
            <MarkerGlyph name={iconName} />
          )}
        </View>
      </TouchableWithoutFeedback>
      {isSelected && isGrown && <View style={[layout.tooltip, positionStyle]}>{tooltip}</View>}
    </>
  );
});

interface GrowingMarkerProps {
  iconName: IconName;
  isSelected: boolean;
  onGrown: (isGrown: boolean) => void;
  style: ViewStyle;
}

function GrowingMarker({ iconName, isSelected, onGrown, style }: GrowingMarkerProps) {
  const growth = useMarkerScale(isSelected, onGrown);
  return (
    <Animated.View style={[style, growth]}>
      <Icon name={iconName} useOriginalColor style={PIN_SIZE} />
    </Animated.View>
  );
}

const PIN_SIZE = { width: ICON_SIZE, height: ICON_SIZE };
const PIN_BOX = { ...PIN_SIZE, marginLeft: -ICON_SIZE / 2, marginTop: -ICON_SIZE / 2 };

const layout = StyleSheet.create({
  layer: { position: 'absolute', left: 0, top: 0, transformOrigin: 'top left', pointerEvents: 'box-none' },
  selected: { zIndex: 1 },
  tooltip: { ...PIN_BOX, position: 'absolute', zIndex: 1, pointerEvents: 'box-none' },
});
