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
const INITIAL_PINS = 10;
const PINS_PER_FRAME = 250;

/** Hundreds of pins at once would hold the screen up, so one group of them joins with each frame. */
function usePinGroups(markers: readonly FloorPlanMarker[]) {
  const groups = useMemo(() => {
    const starts = [0];
    for (let start = INITIAL_PINS; start < markers.length; start += PINS_PER_FRAME) starts.push(start);
    return starts.map((start, index) => markers.slice(start, starts[index + 1]));
  }, [markers]);
  const [count, setCount] = useState(1);
  // Those that a filter brings back come in the same way.
  if (count > groups.length) setCount(groups.length);
  useEffect(() => {
    if (count >= groups.length) return;
    const frame = requestAnimationFrame(() => setCount(count + 1));
    return () => cancelAnimationFrame(frame);
  }, [count, groups]);
  return { groups, drawnCount: count };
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
            // biome-ignore lint/suspicious/noArrayIndexKey: a group is nothing but its place in the row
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

/** Drawn again only when something changes for one of its pins. */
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

/** One style sheet for all pins, which is worked out once instead of by each of them. */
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

/** In shares of the layer, which grow with the zoom. The shift away from an edge doesn't. */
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

/** Plain values, so that markers which are read again draw only the pins that changed. */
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
  // Only what was ever selected is animated, which is costly by the hundred.
  const [isAnimated, setIsAnimated] = useState(isSelected);
  const [isGrown, setIsGrown] = useState(false);
  if (isSelected && !isAnimated) setIsAnimated(true);
  const { iconName } = MARKER_TYPES_DATA[type];
  const positionStyle = placePin({ x, y }, image, viewport);
  return (
    <>
      {/* `Pressable` does more than a pin needs, which costs by the hundred. */}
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
