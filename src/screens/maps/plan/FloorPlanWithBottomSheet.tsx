import { Fragment, type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackHandler } from '@/components/device/useBackHandler';
import { useScreenReaderEnabled } from '@/components/device/useScreenReaderEnabled';
import type { Size } from '@/components/overlays/photoGeometry';
import { MAX_COLUMN_WIDTH } from '@/components/tabletLayout';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { useStylesContext } from '@/theme';
import type { FloorPlanMarker } from '../namedMarkers';
import { mapTestIds } from '../testIds';
import { useFloorPlanLiftAnimation } from './animations';
import { fitImage, getCoveredHeight, type Point, toImagePoint, type Viewport } from './geometry';
import { MarkerContentModal } from './MarkerContentModal';
import { MarkerFiltersModal } from './MarkerFiltersModal';
import { MarkerTooltip, TooltipBubble } from './MarkerTooltip';
import { OffscreenMeasurement } from './OffscreenMeasurement';
import { estimatePinPosition, getTouchedPinPosition, type PinTouch, placeTooltip } from './tooltipPlacement';
import { useMarkerFilter } from './useMarkerFilter';
import { useMarkerSelection } from './useMarkerSelection';
import { ZoomableFloorPlan, type ZoomHandle } from './ZoomableFloorPlan';

export interface FloorPlanWithBottomSheetProps {
  name: string;
  imageUrl: string;
  naturalSize: Size;
  view: Size;
  headerHeight: number;
  markers: readonly FloorPlanMarker[];
  /** The ID of a marker to select. The zoom is reset, so that the whole floor plan is visible. */
  focusMarkerId?: string | null;
  showOnlyFocusedMarker: boolean;
  /** A new value closes the selected marker and clears the filter. */
  resetKey: unknown;
  onPressMarker: (marker: FloorPlanMarker) => void;
  navigateToExhibitorDetailPage: (exhibitorId: string) => void;
  renderSessions: (locationId: string) => ReactNode;
}

function useViewport(headerHeight: number): Viewport {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return useMemo(
    () => ({ width, height, headerHeight, topInset: top, bottomInset: bottom }),
    [width, height, headerHeight, top, bottom],
  );
}

/** The floor plan with its filter, and the tooltip and bottom sheet of the selected marker. */
export function FloorPlanWithBottomSheet(props: FloorPlanWithBottomSheetProps) {
  const { naturalSize, view, focusMarkerId, resetKey } = props;
  const { overlayPopUp } = useStylesContext().styles.modals.floorPlanModal;
  const viewport = useViewport(props.headerHeight);
  const image = useMemo(() => fitImage(naturalSize, view), [naturalSize, view]);
  const hidesTooltip = useScreenReaderEnabled() && operatingSystem === 'android';
  const { filteredMarkers, ...filters } = useMarkerFilter(props.markers, resetKey);
  const [contentHeight, setContentHeight] = useState(0);
  const [tooltipSize, setTooltipSize] = useState<Size>();
  const { selection, sheetStyle, select, close, closeAtOnce, toggleList } = useMarkerSelection({
    contentHeight,
    viewHeight: view.height,
  });
  const marker = filteredMarkers.find(({ id }) => id === selection?.markerId);
  const isListOpen = !!marker && selection?.sheet === 'list';
  useBackHandler(() => {
    if (isListOpen) toggleList();
    return isListOpen;
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect has to run when the key changes
  useEffect(close, [resetKey, close]);

  const zoom = useRef<ZoomHandle>(null);
  const focusedId = filteredMarkers.find(({ id }) => id === focusMarkerId)?.id;
  useEffect(() => {
    if (!focusedId) return;
    zoom.current?.reset();
    select(focusedId);
  }, [focusedId, select]);

  const latest = useRef(props);
  latest.current = props;
  const onClickMarker = useCallback(
    (touch: PinTouch, markerId: string) => {
      const pressed = latest.current.markers.find(({ id }) => id === markerId);
      if (pressed) latest.current.onPressMarker(pressed);
      select(markerId, getTouchedPinPosition(touch), (zoom.current?.getState().scale ?? 1) > 1);
    },
    [select],
  );

  // In landscape on a tablet, the floor plan is as high as the window, so a sheet with the full width could hide the
  // pin. A narrow sheet covers only the side without the pin.
  const isSheetBesidePin = viewport.width > viewport.height;
  const sheetWidth = isSheetBesidePin ? styles.besidePin : styles.wide;

  /**
   * Returns how far to lift the floor plan, so that the sheet doesn't cover the pin. It stays in place for users who
   * have zoomed in, since they move it themselves.
   */
  function getLift() {
    if (!marker || selection?.sheet === 'closing' || selection?.isZoomedIn || isSheetBesidePin) return 0;
    const pin = toImagePoint(marker.coordinates, image);
    return getCoveredHeight(pin, image, view, contentHeight - viewport.bottomInset);
  }
  const lifted = useFloorPlanLiftAnimation(getLift());

  function getSheetSide(coordinates: Point) {
    const inPlan = toImagePoint(coordinates, image).x + (viewport.width - image.width) / 2;
    const pinX = selection?.touchedAt?.x ?? inPlan;
    return pinX > viewport.width / 2 ? { left: 0 } : { right: 0 };
  }

  function renderTooltip() {
    if (!marker?.location.name || !tooltipSize || hidesTooltip) return null;
    const pin =
      selection?.touchedAt ?? estimatePinPosition(toImagePoint(marker.coordinates, image), image, viewport);
    const placement = placeTooltip(pin, tooltipSize, viewport);
    return <MarkerTooltip text={marker.location.name} size={tooltipSize} placement={placement} />;
  }

  return (
    <>
      {!props.showOnlyFocusedMarker && filteredMarkers.length > 0 && (
        <MarkerFiltersModal
          {...filters}
          closeMarkerModal={closeAtOnce}
          accessible={!isListOpen}
          testID={`${mapTestIds.MAP}-filter`}
        />
      )}
      <Animated.View style={[styles.plan, lifted]}>
        <ZoomableFloorPlan
          ref={zoom}
          name={props.name}
          imageUrl={props.imageUrl}
          image={image}
          viewport={viewport}
          markers={filteredMarkers}
          activeMarkerId={selection?.sheet === 'closing' ? undefined : marker?.id}
          tooltip={renderTooltip()}
          isCovered={isListOpen}
          onClickMarker={onClickMarker}
          onTouchPlan={close}
        />
      </Animated.View>
      {marker && (
        <>
          <Animated.View
            style={[overlayPopUp, styles.sheet, sheetWidth, getSheetSide(marker.coordinates), sheetStyle]}
          >
            <MarkerContentModal
              marker={marker}
              isOpened={isListOpen}
              onPress={toggleList}
              onPressExhibitor={props.navigateToExhibitorDetailPage}
              testID={mapTestIds.MAP}
            >
              {isListOpen && marker.location.id && props.renderSessions(marker.location.id)}
            </MarkerContentModal>
          </Animated.View>
          {/* The key mounts new copies for each marker, so that they are measured again even if their size is the
              same. */}
          <Fragment key={marker.id}>
            <OffscreenMeasurement onSize={({ height }) => setContentHeight(height)} style={sheetWidth}>
              <MarkerContentModal marker={marker} accessible={false} testID="modal-content-dynamic-height" />
            </OffscreenMeasurement>
            <OffscreenMeasurement onSize={setTooltipSize}>
              <TooltipBubble text={marker.location.name} />
            </OffscreenMeasurement>
          </Fragment>
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  plan: { flex: 1 },
  sheet: { overflow: 'hidden' },
  wide: { width: '100%' },
  besidePin: { width: '45%', maxWidth: MAX_COLUMN_WIDTH },
});
