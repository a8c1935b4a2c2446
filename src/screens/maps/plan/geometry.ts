import type { Size } from '@/components/overlays/photoGeometry';

export interface Point {
  x: number;
  y: number;
}

/** The window's size, and the heights of what covers its top and bottom. */
export interface Viewport extends Size {
  headerHeight: number;
  topInset: number;
  bottomInset: number;
}

/** The size at which a floor plan's image is shown without zoom. */
export interface FittedImage extends Size {
  /** Points on the screen for each pixel of the original image. */
  ratio: number;
}

/** The width and height of a pin, and of the selected pin with its ring. */
export const ICON_SIZE = 24;
export const ZOOMED_ICON_SIZE = 52;
export const MARKER_BORDER_WIDTH = 2.1;

const GROWN_RADIUS = ZOOMED_ICON_SIZE / 2;

/** Shrinks the image so that it fits into the view. Images that already fit keep their size. */
export function fitImage(natural: Size, view: Size): FittedImage {
  const ratio = Math.min(1, view.width / natural.width, view.height / natural.height);
  return { width: natural.width * ratio, height: natural.height * ratio, ratio };
}

/**
 * Converts a marker's coordinates to a point on the shown image. The coordinates are in pixels of the original image,
 * from its top left corner, with `y` counting upwards.
 */
export const toImagePoint = ({ x, y }: Point, { ratio }: FittedImage): Point => ({
  x: x * ratio,
  y: -y * ratio,
});

function inwards(middle: number, length: number, room: number): number {
  // Allows for the rounding error of a fitted image.
  if (length + 0.01 < room) return 0;
  const edge = middle - ICON_SIZE / 2;
  if (edge < GROWN_RADIUS) return GROWN_RADIUS - middle;
  return edge + GROWN_RADIUS > length ? length - GROWN_RADIUS - middle : 0;
}

/**
 * Returns how far to move a pin away from the window's edges, so that it isn't cut off when it is selected and
 * enlarged.
 */
export function getEdgeShift({ x, y }: Point, image: Size, viewport: Viewport): Point {
  const { width, height, headerHeight, topInset, bottomInset } = viewport;
  return {
    x: inwards(x, image.width, width),
    y: inwards(y, image.height, height - headerHeight - topInset - bottomInset),
  };
}

/** Returns how far to lift the floor plan, so that the bottom sheet doesn't cover the enlarged pin. */
export function getCoveredHeight(pin: Point, image: Size, view: Size, sheetHeight: number): number {
  const pinEnd = (view.height - image.height) / 2 + pin.y + ZOOMED_ICON_SIZE;
  return Math.max(0, pinEnd - (view.height - sheetHeight));
}
