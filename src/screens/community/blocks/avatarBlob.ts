import type { VectorAnimationData } from '@/platform/views/VectorAnimationProps';

const WIDTH = 375;
const HEIGHT = 304;
const LAST_FRAME = 60;
const PHOTO_SIDE = 256;

/** The final position and size of each photo, and the factor by which it grows during the animation. */
const SLOTS = [
  { x: 186, y: 150, size: 112, growth: 1.2 },
  { x: 78, y: 96, size: 84, growth: 1.3 },
  { x: 296, y: 208, size: 84, growth: 1.25 },
  { x: 284, y: 84, size: 84, growth: 1.35 },
  { x: 92, y: 212, size: 64, growth: 1.4 },
  { x: 180, y: 44, size: 64, growth: 1.3 },
  { x: 186, y: 256, size: 64, growth: 1.35 },
  { x: 44, y: 168, size: 44, growth: 1.5 },
  { x: 328, y: 144, size: 44, growth: 1.45 },
  { x: 120, y: 274, size: 44, growth: 1.5 },
  { x: 252, y: 272, size: 44, growth: 1.4 },
] as const;

export const MAX_BLOB_PHOTOS = SLOTS.length;

/** How much closer to the centre a photo starts, as a fraction of its final distance. */
const DRIFT = 0.15;

const RADIUS = PHOTO_SIDE / 2;
/** Length of the control handles with which four Bézier curves form a circle. */
const HANDLE = RADIUS * 0.5523;

/** Returns the shape of a circle. Each layer needs its own copy, since the player in browsers modifies it. */
const circle = () => ({
  c: true,
  v: [
    [RADIUS, 0],
    [PHOTO_SIDE, RADIUS],
    [RADIUS, PHOTO_SIDE],
    [0, RADIUS],
  ],
  i: [
    [-HANDLE, 0],
    [0, -HANDLE],
    [HANDLE, 0],
    [0, HANDLE],
  ],
  o: [
    [HANDLE, 0],
    [0, HANDLE],
    [-HANDLE, 0],
    [0, -HANDLE],
  ],
});

const still = <Value>(value: Value) => ({ a: 0, k: value });

const easingOut = (from: number[], to: number[]) => ({
  a: 1,
  k: [
    { t: 0, s: from, o: { x: 0.2, y: 0.6 }, i: { x: 0.4, y: 1 } },
    { t: LAST_FRAME, s: to },
  ],
});

function toLayer({ x, y, size, growth }: (typeof SLOTS)[number], slot: number) {
  const scale = (100 * size) / PHOTO_SIDE;
  return {
    ddd: 0,
    ind: slot + 1,
    ty: 2,
    refId: `image_${slot}`,
    sr: 1,
    st: 0,
    ip: 0,
    // The first frame without the layer.
    op: LAST_FRAME + 1,
    ks: {
      o: still(100),
      r: still(0),
      a: still([RADIUS, RADIUS, 0]),
      p: easingOut([x + (WIDTH / 2 - x) * DRIFT, y + (HEIGHT / 2 - y) * DRIFT, 0], [x, y, 0]),
      s: easingOut([scale / growth, scale / growth, 100], [scale, scale, 100]),
    },
    hasMask: true,
    masksProperties: [{ inv: false, mode: 'a', pt: still(circle()), o: still(100), x: still(0) }],
  };
}

/**
 * Returns the animation of round photos that move apart and grow. If there are too few photos, the first one fills the
 * other places.
 */
export const avatarBlob = (images: readonly string[] = []): VectorAnimationData => ({
  v: '5.9.6',
  fr: 30,
  ip: 0,
  op: LAST_FRAME,
  w: WIDTH,
  h: HEIGHT,
  ddd: 0,
  assets: SLOTS.map((_, slot) => ({
    id: `image_${slot}`,
    w: PHOTO_SIDE,
    h: PHOTO_SIDE,
    e: 0,
    u: '',
    p: images[slot] ?? images[0] ?? '',
  })),
  layers: SLOTS.map(toLayer),
  markers: [],
});
