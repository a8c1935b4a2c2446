/*
 * Prepares token groups for controls in colored blocks in two ways. withExperimentalBlocksTokens
 * adds a selection of a block's own tokens under experimentalBlocks. moodTokens starts from the
 * mood block instead and mixes in a few values of the block around the control; buildThemes stores
 * that result under the same key. Neither changes its arguments, but the results share nested
 * objects with them.
 */
import type { Shades } from './shades';
import type { SurfaceTokenSet } from './surfaceContexts';

/** The design tokens of a block, which is a colored section of a screen. `block` contains shades of its color. */
type ShadedTokenSet = SurfaceTokenSet & { block: Shades };

export function withExperimentalBlocksTokens<Tokens extends SurfaceTokenSet>(tokens: Tokens) {
  const { base, disabled, clickNeutral, clickSoft, brand, danger, neutral, interactive } =
    tokens.backgroundColor;
  const text = tokens.font.color;
  const { soft, brand: brandBorder, accent } = tokens.borderColor;
  return {
    ...tokens,
    experimentalBlocks: {
      backgroundColor: { base, disabled, clickNeutral, clickSoft, brand, danger, neutral, interactive },
      font: {
        color: {
          base: text.base,
          soft: text.soft,
          danger: text.danger,
          neutral: text.neutral,
          disabled: text.disabled,
          interactive: text.interactive,
          fill: text.fill,
        },
      },
      borderColor: { soft, brand: brandBorder, accent },
    },
  };
}

/** Returns the mood block's tokens for use in another block, by controls that look the same in all blocks. */
export function moodTokens(tokens: ShadedTokenSet, mood: ShadedTokenSet) {
  const { backgroundColor, borderColor, block } = mood;
  // The base is replaced below in both cases, so this choice affects only the other states.
  const clickNeutral = block.isLight ? backgroundColor.clickNeutral : backgroundColor.clickHardNeutral;
  // Two light or two dark blocks give 'neutral-black', and a mixed pair gives 'neutral-white'. The
  // mood block is also compared with itself, which gives 'neutral-black'.
  return {
    buttonVariant: tokens.block.isLight === block.isLight ? 'neutral-black' : 'neutral-white',
    backgroundColor: {
      ...backgroundColor,
      clickNeutral: { ...clickNeutral, base: backgroundColor.base },
      brand: {
        ...backgroundColor.brand,
        fill: {
          ...backgroundColor.brand.fill,
          surface: block.isLight ? backgroundColor.brand.fill.surface : backgroundColor.clickSoft.active,
        },
      },
      interactive: {
        ...backgroundColor.interactive,
        base: 'transparent',
        surface: block.isCloseToWhite ? backgroundColor.interactive.surface : block.accent,
      },
      neutral: { ...backgroundColor.neutral, base: tokens.backgroundColor.neutral.fill.surface },
    },
    font: {
      color: {
        ...mood.font.color,
        neutral: { ...mood.font.color.neutral, base: tokens.font.color.neutral.fill },
      },
    },
    borderColor: {
      ...borderColor,
      accent: { ...borderColor.accent, focus: mood.font.color.base },
    },
  };
}
