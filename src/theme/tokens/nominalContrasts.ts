/**
 * The steps of each color stack. In the light theme, they go from white to black, and the number of a step is about
 * ten times its contrast with white. In the dark theme, they go from black to white.
 */
export const NominalContrasts = ['zero', 10, 13, 15, 20, 30, 45, 70, 100, 150, 'max'] as const;

export type NominalContrast = (typeof NominalContrasts)[number];

export type StackTheme = 'default' | 'dark';

/** Relative luminance of each step, from 0 to 1. */
export const stepLuminances: Record<StackTheme, Record<NominalContrast, number>> = {
  default: {
    zero: 1,
    10: 0.93,
    13: 0.76,
    15: 0.65,
    20: 0.475,
    30: 0.29,
    45: 0.17,
    70: 0.1,
    100: 0.05,
    150: 0.0225,
    max: 0,
  },
  dark: {
    zero: 0.003,
    10: 0.006,
    13: 0.0115,
    15: 0.0165,
    20: 0.05,
    30: 0.117,
    45: 0.263,
    70: 0.46,
    100: 0.76,
    150: 0.93,
    max: 0.98,
  },
};

export const isCloseToWhiteIndex = (index: number): boolean => index <= NominalContrasts.indexOf(10);
