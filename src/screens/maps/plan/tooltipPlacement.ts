import type { Size } from '@/components/overlays/photoGeometry';
import { ICON_SIZE, type Point, type Viewport, ZOOMED_ICON_SIZE } from './geometry';

/** The distance from the top left corner of the pin at its normal size. */
interface Offset {
  left: number;
  top: number;
}

export interface Placement {
  tooltip: Offset;
  tail: Offset & { direction: 'up' | 'down' | 'left' | 'right' };
}

export interface PinTouch {
  pageX: number;
  pageY: number;
  locationX: number;
  locationY: number;
}

const GROWN_RADIUS = ZOOMED_ICON_SIZE / 2;
/** The distance from the pin's centre to just past the tooltip's tail. */
const REACH = 28.1;
const MARGIN = 5;
/** How much wider the enlarged pin is, with its ring on both sides. */
const GROWTH = 32.2;

/** Returns the centre of a touched pin in the window, or undefined if the touch lacks a coordinate. */
export const getTouchedPinPosition = ({ pageX, pageY, locationX, locationY }: PinTouch): Point | undefined =>
  pageX && pageY && locationX && locationY
    ? { x: pageX - locationX + ICON_SIZE / 2, y: pageY - locationY + ICON_SIZE / 2 }
    : undefined;

/** Returns a pin's approximate position in the window while the whole floor plan is visible. */
export const estimatePinPosition = ({ x, y }: Point, image: Size, window: Size): Point => ({
  x: window.width - image.width + x - GROWN_RADIUS,
  y: window.height - image.height + y - GROWN_RADIUS,
});

/**
 * Places the tooltip above the pin if there is room, otherwise below or beside it. The header and the window's edges
 * don't cover it.
 */
export function placeTooltip({ x, y }: Point, { width, height }: Size, viewport: Viewport): Placement {
  const roomAbove = y - height - viewport.headerHeight - viewport.topInset - (REACH + MARGIN);
  const roomRight = viewport.width - x;
  const canCentre = (margin: number) => x > width / 2 && roomRight >= 15.05 + width / 2 + margin;
  const offCentre = x + GROWTH > width ? GROWTH - width : -11.9;
  const below = (left: number, tailLeft: number): Placement => ({
    tooltip: { left, top: 48.1 },
    tail: { left: tailLeft, top: 42.1, direction: 'up' },
  });

  if (roomAbove > 0 && roomRight >= GROWN_RADIUS && x > GROWN_RADIUS) {
    return {
      tooltip: { left: canCentre(MARGIN) ? 11.9 - width / 2 : offCentre, top: -20 - height },
      tail: { left: 6.9, top: -21.05, direction: 'down' },
    };
  }
  if (roomAbove < 0 && roomRight < GROWN_RADIUS) return below(10.2 - width, -3.9);
  if (roomAbove < 0 && x < GROWN_RADIUS) return below(10, 17.9);
  if (viewport.height >= y + REACH + viewport.bottomInset && roomRight > REACH && x > GROWN_RADIUS) {
    return canCentre(0) ? below(14.1 - width / 2, 9.1) : below(offCentre, 6.9);
  }
  return roomRight >= width + 62.2
    ? { tooltip: { left: 44, top: 11.9 - height / 2 }, tail: { left: 38.2, top: 8.9, direction: 'left' } }
    : {
        tooltip: { left: -19.9 - width, top: 16.1 - height / 2 },
        tail: { left: -19.9, top: 13.1, direction: 'right' },
      };
}
