/*
 * Derives a small set of matching shades from a color stack that contains its own seed color. The
 * position of the seed in the stack decides which neighbours serve as container, accent and hover,
 * so the shades follow the steps of the stack instead of being calculated anew.
 */
import { isLightColor, isWhiteColor } from './color';
import type { ColorSwatch } from './colorSwatch';
import { isCloseToWhiteIndex, NominalContrasts } from './nominalContrasts';

/** A color, and matching shades of it for containers, accents and hovering. */
export interface Shades {
  base: string;
  container: string;
  accent: string;
  hover: string;
  baseIndexInStack: number;
  isLight: boolean;
  isDark: boolean;
  isWhite: boolean;
  isCloseToWhite: boolean;
}

type NeighbourOffsets = [container: number, accent: number, hover: number];

const findExactColorIndex = (swatches: ColorSwatch[]): number =>
  swatches.findIndex(({ useExact }) => useExact);

/**
 * Offsets stay inside the eleven steps: near the white end they all point up, and from 150 on they
 * all point down. For example, a dark color at index 3 (step 15) gets [-1, 1, 2], so its container
 * is step 13, its accent step 20 and its hover step 30.
 */
function neighbourOffsets(index: number, isLight: boolean): NeighbourOffsets {
  if (isCloseToWhiteIndex(index)) return [1, 2, 3];
  if (index === NominalContrasts.indexOf(30)) return [-1, -2, -3];
  if (index === NominalContrasts.indexOf(45)) return isLight ? [-1, -2, -3] : [1, 2, 3];
  if (index >= NominalContrasts.indexOf(150)) return [-2, -1, -3];
  return isLight ? [-1, 1, -2] : [-1, 1, 2];
}

/** Returns a stack's seed color and the shades close to it. The stack must be created with `keepExact`. */
export function pickShadesFromStack(swatches: ColorSwatch[]): Shades {
  // Without an exact swatch the index is -1, the lookup gives undefined, and the check below
  // throws.
  const index = findExactColorIndex(swatches);
  const base = swatches[index]?.exactColor;
  if (!base) throw new Error('The color stack does not contain its exact color');
  const isLight = isLightColor(base);
  const [container, accent, hover] = neighbourOffsets(index, isLight).map(
    (offset) => swatches[index + offset]?.generatedColor ?? base,
  ) as [string, string, string];
  return {
    base,
    container,
    accent,
    hover,
    baseIndexInStack: index,
    isLight,
    isDark: !isLight,
    isWhite: isWhiteColor(base),
    isCloseToWhite: isCloseToWhiteIndex(index),
  };
}
