/** Tokens that don't depend on colors. */

const shadow = (
  xOffset: string,
  yOffset: string,
  blurRadius: string,
  spreadRadius: string,
  color: string,
) => ({
  xOffset,
  yOffset,
  blurRadius,
  spreadRadius,
  color,
});

/**
 * Only the shadows depend on the argument; the opacities and stacking levels are the same for both
 * colors.
 */
export const depth = (shadowColor: 'black' | 'white') => {
  // Holds the channels without an opacity, so that each shadow can add its own: tint('0.06') gives
  // rgba(0, 0, 0, 0.06) for black.
  const channels = shadowColor === 'black' ? '0, 0, 0' : '255, 255, 255';
  const tint = (alpha: string) => `rgba(${channels}, ${alpha})`;
  return {
    boxShadow: {
      soft: shadow('0rem', '0.5rem', '1.25rem', '0rem', tint('0.06')),
      hard: shadow('0rem', '0.25rem', '0.5rem', '-0.125rem', tint('0.25')),
      0: shadow('0px', '0px', '0px', '0px', tint('0.0')),
      1: shadow('0px', '0px', '12px', '2px', tint('0.10')),
      2: shadow('0px', '4px', '16px', '-4px', tint('0.10')),
      3: shadow('0px', '4px', '20px', '0px', tint('0.20')),
      4: shadow('0px', '4px', '20px', '-2px', tint('0.25')),
    },
    opacity: { transparent: 0, min: 0.3, light: 0.4, medium: 0.5, heavy: 0.8, max: 0.9, opaque: 1 },
    zIndex: { 100: 100, 400: 400, 800: 800, 1600: 1600 },
  };
};

/**
 * Each size except xl equals the next larger one in olderIconSize, so l and xl are the same here.
 */
export const iconSize = { s: '1rem', m: '1.5rem', l: '2rem', xl: '2rem' };
export const olderIconSize = { s: '0.875rem', m: '1rem', l: '1.5rem', xl: '2rem' };

/**
 * These are numbers without a unit, unlike the radii below, which are ready-made CSS lengths.
 */
export const borderSize = { base: 1, focus: 2, active: 4, disabled: 1 };
/**
 * CSS scales down radii that don't fit the box, so the large value of round gives fully rounded
 * ends to any element up to 2000px in height. The older 100px does so only up to 200px.
 */
export const borderRadius = { none: '0px', twoX: '4px', threeX: '6px', fiveX: '10px', round: '1000px' };
export const olderBorderRadius = { twoX: '4px', threeX: '6px', fiveX: '10px', round: '100px' };

export const transition = { duration: { default: '.3s' } };

const textSize = { l: '1.25rem', m: '1rem', s: '0.875rem', xs: '0.8125rem', xxs: '0.75rem' };

/**
 * Steps 8 and up are missing because they depend on the typography setting and are added in
 * typefaces.
 */
const baseSize = {
  h1: '2.25rem',
  h2: '1.5rem',
  h3: '1.3125rem',
  h4: '1.125rem',
  h5: '0.875rem',
  h6: '0.75rem',
  ...textSize,
  0: '0.625rem',
  1: '0.75rem',
  2: '0.8125rem',
  3: '0.875rem',
  4: '1rem',
  5: '1.125rem',
  6: '1.25rem',
  7: '1.5rem',
};

/**
 * The same name can mean different values in the two modes: size 9 is 2rem with the updates and
 * 2.25rem without, and the base weight bold is 600 or 500. The weight light exists only without
 * the updates; spreading false adds no key.
 */
export const typefaces = (typographyUpdates = false) => ({
  lineHeight: { heading: '1.25', prose: '1.6', list: '1.25', base: '1.5' },
  base: {
    family: "'Rubik', 'Helvetica', 'Arial'",
    weight: typographyUpdates
      ? { regular: 400, medium: 500, bold: 600 }
      : { light: 300, regular: 400, bold: 500 },
    size: typographyUpdates
      ? { ...baseSize, 8: '1.75rem', 9: '2rem', 10: '2.25rem', 11: '3rem' }
      : { ...baseSize, 8: '1.875rem', 9: '2.25rem', 10: '3rem' },
  },
  prose: {
    family: "'Open Sans', 'Rubik', 'Helvetica', 'Arial', sans-serif",
    weight: { ...(!typographyUpdates && { light: 400 }), regular: 400, bold: 700 },
    size: textSize,
  },
  mono: {
    family: "'Roboto Mono', monospace",
    weight: { ...(!typographyUpdates && { light: 400 }), regular: 400, bold: 400 },
    size: textSize,
  },
});

const curves = <Duration>(easeOut: string, easeIn: string, easeInOut: string, duration: Duration) => ({
  easeOut: { easing: easeOut, duration },
  easeIn: { easing: easeIn, duration },
  easeInOut: { easing: easeInOut, duration },
});

/**
 * The type of the durations is left open, so that the older tokens can have plain numbers and the
 * newer ones strings with a unit.
 */
const motion = <Duration>(duration: Duration) => ({
  expressive: curves(
    'cubic-bezier(0, 0, 0.39, 1)',
    'cubic-bezier(0.4, 0.14, 1, 1)',
    'cubic-bezier(0.4, 0.15, 0.3, 1)',
    duration,
  ),
  productive: curves(
    'cubic-bezier(0, 0, 0.4, 0.9)',
    'cubic-bezier(0.2, 0, 1, 0.9)',
    'cubic-bezier(0.2, 0, 0.4, 0.9)',
    duration,
  ),
  linear: { easing: 'cubic-bezier(0,0,1,1)', duration },
  delay: duration,
  transition,
  transform: { shrink: 'scale(0.96)', grow: 'scale(1.04)' },
});

export const olderAnimation = motion({ fastest: 100, fast: 200, medium: 400, slow: 550, slowest: 700 });

/**
 * Adds a scale of durations by number. The named speeds remain available under each easing and
 * under delay.
 */
export const animation = {
  ...motion({ fastest: '100ms', fast: '200ms', medium: '400ms', slow: '550ms', slowest: '700ms' }),
  duration: {
    50: '50ms',
    100: '100ms',
    200: '200ms',
    300: '300ms',
    400: '400ms',
    550: '550ms',
    700: '700ms',
    800: '800ms',
    1200: '1200ms',
    reducedMotion: '100ms',
  },
};

/**
 * The steps are names and not multiples: 5 is 1rem, but 10 is 4rem. As rem values they grow with
 * the font size of the root element.
 */
export const spacing = {
  1: '0.125rem',
  2: '0.25rem',
  3: '0.5rem',
  4: '0.75rem',
  5: '1rem',
  6: '1.5rem',
  7: '2rem',
  8: '2.5rem',
  9: '3rem',
  10: '4rem',
};
