import type { Size } from '@/components/overlays/photoGeometry';

export interface Point {
  x: number;
  y: number;
}

/** The window, and what covers its top and its bottom. */
export interface Viewport extends Size {
  headerHeight: number;
  topInset: number;
  bottomInset: number;
}

/** A plan's picture as it is shown before any zoom. */
export interface FittedImage extends Size {
  /** Points for each of the picture's own pixels. */
  ratio: number;
}

/** The sides of a pin, and of the selected one with its ring. */
export const ICON_SIZE = 24;
export const ZOOMED_ICON_SIZE = 52;
export const MARKER_BORDER_WIDTH = 2.1;

const GROWN_RADIUS = ZOOMED_ICON_SIZE / 2;

/** Shrinks a picture until all of it is in view. A small one keeps its size. */
export function fitImage(natural: Size, view: Size): FittedImage {
  const ratio = Math.min(1, view.width / natural.width, view.height / natural.height);
  return { width: natural.width * ratio, height: natural.height * ratio, ratio };
}

/** A marker's coordinates count in the picture's own pixels from its top left corner, and upwards. */
export const toImagePoint = ({ x, y }: Point, { ratio }: FittedImage): Point => ({
  x: x * ratio,
  y: -y * ratio,
});

function inwards(middle: number, length: number, room: number): number {
  // Fitting may leave a rounding error.
  if (length + 0.01 < room) return 0;
  const edge = middle - ICON_SIZE / 2;
  if (edge < GROWN_RADIUS) return GROWN_RADIUS - middle;
  return edge + GROWN_RADIUS > length ? length - GROWN_RADIUS - middle : 0;
}

/** How far a pin near an edge of the window is moved, so that it is whole when it has grown. */
export function getEdgeShift({ x, y }: Point, image: Size, viewport: Viewport): Point {
  const { width, height, headerHeight, topInset, bottomInset } = viewport;
  return {
    x: inwards(x, image.width, width),
    y: inwards(y, image.height, height - headerHeight - topInset - bottomInset),
  };
}

/** How far the whole plan has to rise for a pin to grow clear of the sheet over the view's foot. */
export function getCoveredHeight(pin: Point, image: Size, view: Size, sheetHeight: number): number {
  const pinEnd = (view.height - image.height) / 2 + pin.y + ZOOMED_ICON_SIZE;
  return Math.max(0, pinEnd - (view.height - sheetHeight));
}
