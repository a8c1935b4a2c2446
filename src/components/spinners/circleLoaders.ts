/*
 * Builds the Lottie data of the spinners for a given hex color. Small helpers make constant and
 * keyframed properties, shapes and strokes, the two layer functions combine them, and
 * `composition` wraps the layers in a canvas of 416 by 418 units. Every call returns a new object,
 * so components should memoize the result by color.
 */
import type { VectorAnimationData } from '@/platform/views/VectorAnimationProps';
import { hexToArray } from '@/theme/tokens/conversions';

/** Duration of one turn of a spinner. */
export const LOADER_CYCLE_MS = 3000;

/**
 * The layers and the composition all end at this frame. At 29.97 frames per second that is about
 * 2.87 seconds, but the view animates the progress over `LOADER_CYCLE_MS`, which decides the real
 * speed.
 */
const LAST_FRAME = 86;
const ROUND_CAP = 2;
const BUTT_CAP = 1;
/**
 * Bezier handles for the way out of a keyframe (`o`) and into the next one (`i`). These start and
 * end slowly.
 */
const SOFT = { o: { x: [0.333], y: [0] }, i: { x: [0.667], y: [1] } };
/**
 * Both handles lie on the diagonal, which makes the speed constant between two keyframes.
 */
const EVEN = { o: { x: [0.167], y: [0.167] }, i: { x: [0.833], y: [0.833] } };

/**
 * `a: 0` marks a property as not animated, so `k` holds the plain value instead of a list of
 * keyframes.
 */
const still = (value: number | number[]) => ({ a: 0, k: value });

/** Returns an animated Lottie property that has the given values at the given frames. */
const moving = (ease: typeof SOFT, ...stops: [frame: number, value: number][]) => ({
  a: 1,
  k: stops.map(([t, value]) => ({ t, s: [value], ...ease })),
});

const ellipse = (size: number[], position: number[]) => ({
  ty: 'el',
  nm: 'Ellipse Path 1',
  d: 1,
  s: still(size),
  p: still(position),
});

const stroke = (color: number[], width: number, cap: number) => ({
  ty: 'st',
  nm: 'Stroke 1',
  c: still(color),
  o: still(100),
  w: still(width),
  lc: cap,
  lj: 1,
  ml: 4,
});

/**
 * Only the position varies. The other values change nothing: scale and opacity are in percent, so
 * 100 is neutral for them, and 0 is for rotation and skew.
 */
const shift = (position: number[]) => ({
  ty: 'tr',
  p: still(position),
  a: still([0, 0]),
  s: still([100, 100]),
  r: still(0),
  o: still(100),
  sk: still(0),
  sa: still(0),
});

/** Returns the Lottie layer of an arc. It turns once, grows into a full circle, and then shrinks from its tail. */
const turningArc = (color: number[], index: number) => ({
  ty: 4,
  ind: index,
  nm: 'Shape Layer 1',
  ip: 0,
  op: LAST_FRAME,
  st: 0,
  ks: {
    o: still(100),
    r: moving(SOFT, [0, -90], [80, 270]),
    p: still([207.41, 209.628, 0]),
    a: still([-16, 15, 0]),
    s: still([100, 100, 100]),
  },
  shapes: [
    {
      ty: 'gr',
      nm: 'Ellipse 1',
      it: [
        ellipse([347.977, 347.977], [0, 0]),
        {
          ty: 'tm',
          nm: 'Trim Paths 1',
          m: 1,
          s: moving(SOFT, [29, 0], [80, 99]),
          e: moving(SOFT, [0, 0], [50, 100]),
          o: still(0),
        },
        stroke(color, 67, ROUND_CAP),
        shift([-17.457, 15.098]),
      ],
    },
  ],
});

/** Returns the Lottie layer of a dot that moves around the circle. */
const swingingDot = (color: number[], index: number) => ({
  ty: 4,
  ind: index,
  nm: 'Shape Layer 5',
  ip: 8,
  op: LAST_FRAME,
  st: 8,
  ks: {
    o: still(100),
    r: moving(EVEN, [20, -175], [50, -12], [82, 165]),
    p: still([210.989, 208.069, 0]),
    a: still([0, 0, 0]),
    s: still([89.096, 89.096, 100]),
  },
  shapes: [
    {
      ty: 'gr',
      nm: 'Ellipse 1',
      it: [
        ellipse([62.062, 62.063], [1, 0]),
        stroke(color, 10, BUTT_CAP),
        { ty: 'fl', nm: 'Fill 1', c: still(color), o: still(100), r: 1 },
        shift([186.5, 44.266]),
      ],
    },
  ],
});

const composition = (layers: object[]): VectorAnimationData => ({
  v: '5.5.8',
  nm: 'Comp 1',
  fr: 29.97,
  ip: 0,
  op: LAST_FRAME,
  w: 416,
  h: 418,
  ddd: 0,
  assets: [],
  layers,
  markers: [],
});

export const smallCircleLoader = (color: string): VectorAnimationData =>
  composition([turningArc(hexToArray(color), 1)]);

/**
 * Lottie draws the first layer on top, so the dot stays visible where it crosses the arc.
 */
export const circleLoader = (color: string): VectorAnimationData =>
  composition([swingingDot(hexToArray(color), 1), turningArc(hexToArray(color), 2)]);
