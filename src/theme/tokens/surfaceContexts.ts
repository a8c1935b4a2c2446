/*
 * Defines the background colors of the pressable surfaces and adds them all to a token set. Each
 * surface maps its states to steps of the neutral or interactive stack, and the colors are looked
 * up only when a token set is passed in. One table therefore serves both themes: `neutral.zero` is
 * the white end in the light theme and the black end in the dark one. In every table, `focus`
 * repeats `hover` and `disabled` repeats `base`.
 */
import type { TokenSet } from './formulas';
import { compose, genSurfaceContextFn, type SurfaceState } from './surfaceContext';

type StateColors = Record<Exclude<SurfaceState, 'surface'>, string>;
type StateColorsWithSurface = Record<SurfaceState, string>;

/**
 * The keys must equal the `name` values below, and a table needs a `surface` state exactly where
 * its type here has one. The compiler compares neither, because the result is cast.
 */
interface SurfaceColors {
  clickNeutral: StateColorsWithSurface;
  clickHardNeutral: StateColorsWithSurface;
  fillNeutral: StateColorsWithSurface;
  selectList: StateColors;
  selectToggle: StateColors;
  selectTactile: StateColors;
  select: StateColors;
  interactiveFill: StateColorsWithSurface;
  click: StateColors;
  clickHard: StateColors;
  clickSoft: StateColorsWithSurface;
}

export type SurfaceTokenSet = TokenSet & { backgroundColor: SurfaceColors };

const backgroundColorClickNeutralContext = genSurfaceContextFn({
  name: 'clickNeutral',
  states: {
    base: 'neutral.zero',
    hover: 'neutral.15',
    active: 'neutral.30',
    focus: 'neutral.15',
    disabled: 'neutral.zero',
    surface: 'neutral.13',
  },
});

/**
 * Hover, active and focus share step 150, so pressing a hovered surface doesn't change its color.
 */
const backgroundColorClickHardNeutralContext = genSurfaceContextFn({
  name: 'clickHardNeutral',
  states: {
    base: 'neutral.zero',
    hover: 'neutral.150',
    active: 'neutral.150',
    focus: 'neutral.150',
    disabled: 'neutral.zero',
    surface: 'neutral.30',
  },
});

const backgroundColorNeutralFill = genSurfaceContextFn({
  name: 'fillNeutral',
  states: {
    base: 'neutral.45',
    hover: 'neutral.70',
    active: 'neutral.100',
    focus: 'neutral.70',
    disabled: 'neutral.45',
    surface: 'neutral.150',
  },
});

const backgroundColorSelectList = genSurfaceContextFn({
  name: 'selectList',
  states: {
    base: 'neutral.zero',
    hover: 'neutral.15',
    active: 'interactive.13',
    focus: 'neutral.15',
    disabled: 'neutral.zero',
  },
});

/**
 * Hovering and focusing keep the base color; only the active state stands out.
 */
const backgroundColorSelectToggle = genSurfaceContextFn({
  name: 'selectToggle',
  states: {
    base: 'neutral.zero',
    hover: 'neutral.zero',
    active: 'interactive.45',
    focus: 'neutral.zero',
    disabled: 'neutral.zero',
  },
});

const backgroundColorSelectTactile = genSurfaceContextFn({
  name: 'selectTactile',
  states: {
    base: 'neutral.zero',
    hover: 'interactive.10',
    active: 'interactive.45',
    focus: 'interactive.10',
    disabled: 'neutral.zero',
  },
});

const backgroundColorSelect = genSurfaceContextFn({
  name: 'select',
  states: {
    base: 'neutral.zero',
    hover: 'interactive.45',
    active: 'interactive.45',
    focus: 'interactive.45',
    disabled: 'neutral.zero',
  },
});

const backgroundColorInteractiveFill = genSurfaceContextFn({
  name: 'interactiveFill',
  states: {
    base: 'interactive.10',
    hover: 'interactive.13',
    active: 'interactive.15',
    focus: 'interactive.13',
    disabled: 'interactive.10',
    surface: 'interactive.13',
  },
});

const backgroundColorClick = genSurfaceContextFn({
  name: 'click',
  states: {
    base: 'interactive.45',
    hover: 'interactive.70',
    active: 'interactive.100',
    focus: 'interactive.70',
    disabled: 'interactive.45',
  },
});

const backgroundColorClickHard = genSurfaceContextFn({
  name: 'clickHard',
  states: {
    base: 'neutral.zero',
    hover: 'interactive.45',
    active: 'interactive.70',
    focus: 'interactive.45',
    disabled: 'neutral.zero',
  },
});

const backgroundColorClickSoft = genSurfaceContextFn({
  name: 'clickSoft',
  states: {
    base: 'neutral.zero',
    hover: 'interactive.10',
    active: 'interactive.15',
    focus: 'interactive.10',
    disabled: 'neutral.zero',
    surface: 'interactive.15',
  },
});

/**
 * The order is free, since every function writes a different name and reads only `colors`. A new
 * surface must be added here as well as to `SurfaceColors`; otherwise its type promises colors
 * that are undefined at run time.
 */
const addAllContexts = compose(
  backgroundColorClickNeutralContext,
  backgroundColorClickHardNeutralContext,
  backgroundColorNeutralFill,
  backgroundColorSelectList,
  backgroundColorSelectToggle,
  backgroundColorSelectTactile,
  backgroundColorSelect,
  backgroundColorInteractiveFill,
  backgroundColorClick,
  backgroundColorClickHard,
  backgroundColorClickSoft,
);

/**
 * Each function is typed to return the type it was given, so the added backgrounds are unknown to
 * the compiler until this cast.
 */
export const generateAllBackgroundRamps = (tokens: TokenSet): SurfaceTokenSet =>
  addAllContexts(tokens) as SurfaceTokenSet;
