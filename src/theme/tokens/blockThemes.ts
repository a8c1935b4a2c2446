/*
 * Turns the four colors of a palette into one full token set per block and caches the result.
 * buildThemes calls blockTokens for each block, which makes swatches from the block's color, picks
 * the main shades and lets their lightness choose between lightBlock and darkBlock. Both run a
 * color palette through a formula and the background ramps, then lay block-specific changes over
 * the tokens step by step. The mood block comes first, because each block, mood included, also
 * carries a version of the mood tokens.
 */
import { mergeDeep } from '../records';
import { isLightColor, withAlpha } from './color';
import { createColorPalette, type FinalizedPalette, finalizeColorPalette } from './colorPalette';
import { createColorStack, type FixedShades } from './colorStack';
import type { ColorSwatch } from './colorSwatch';
import { moodTokens, withExperimentalBlocksTokens } from './experimentalBlocks';
import { selvoDarkFormula, selvoDefaultTheme, type TokenSet } from './formulas';
import { type NominalContrast, NominalContrasts } from './nominalContrasts';
import { pickShadesFromStack, type Shades } from './shades';
import { generateAllBackgroundRamps, type SurfaceTokenSet } from './surfaceContexts';

export type BlockKey = 'primary' | 'secondary' | 'background' | 'mood';

/** The color of each block from which its theme is generated. */
export type ThemePalette = Record<BlockKey, string>;

interface ShadedTokenSet extends SurfaceTokenSet {
  block: Shades;
  palette: ThemePalette & { safeMode: boolean };
}

/**
 * Here experimentalBlocks holds the mood block's tokens adapted to this block, not a selection of
 * the block's own.
 */
export interface BlockTokenSet extends ShadedTokenSet {
  experimentalBlocks: ReturnType<typeof moodTokens>;
}

export type BlockTokenSets = Record<BlockKey, BlockTokenSet>;

interface Block {
  key: BlockKey;
  palette: ThemePalette;
  safeMode: boolean;
  /**
   * Taken from the default theme's stack even for a dark block, so a step has the same target
   * luminance in light and dark blocks.
   */
  swatches: ColorSwatch[];
  shades: Shades;
}

type Changes<Table> = {
  [Name in keyof Table]?: Table[Name] extends object ? Changes<Table[Name]> : Table[Name];
};

const replaceTokens = <Tokens extends TokenSet>(tokens: Tokens, changes: Changes<SurfaceTokenSet>): Tokens =>
  mergeDeep(tokens, changes) as Tokens;

const blockSwatches = (color: string): ColorSwatch[] => createColorStack(color, 'block', true).default;

/**
 * Finds the swatch by position, so the list must be complete and in the order of NominalContrasts;
 * an invalid seed color gives an empty list, and this throws. The exact color is ignored: for
 * #006AE1, which replaces step 45, the result is still the generated shade.
 */
const generatedShade = (swatches: ColorSwatch[], step: NominalContrast): string =>
  (swatches[NominalContrasts.indexOf(step)] as ColorSwatch).generatedColor;

/** The color of a block's text and borders, in three opacities. */
interface Ink {
  full: string;
  soft: string;
  faint: string;
}

/**
 * The step 'zero' is the light end of the stack and 'max' the dark end. For #006AE1 and 'max',
 * full is rgb(0, 0, 0) and soft is rgba(0, 0, 0, 0.6), which lets the background show through.
 */
function inkOf(swatches: ColorSwatch[], step: 'zero' | 'max'): Ink {
  const full = generatedShade(swatches, step);
  return { full, soft: withAlpha(full, 0.6), faint: withAlpha(full, 0.4) };
}

/**
 * Step 45 gets the strongest shade, and steps 70 and 100 move back towards the block's color: max,
 * 100 and 70 in the default theme, zero, 10 and 15 in the dark one. An element that uses 45 at
 * rest, 70 on hover and 100 when pressed thus starts at full contrast and loses some.
 */
function actionShades({ swatches, shades }: Block): FixedShades {
  const shared = { 10: shades.hover, 15: shades.accent, 20: shades.hover };
  const shade = (step: NominalContrast) => generatedShade(swatches, step);
  return {
    default: { 45: shade('max'), 70: shade(100), 100: shade(70), ...shared },
    dark: { 45: shade('zero'), 70: shade(10), 100: shade(15), ...shared },
  };
}

function blockPalette(block: Block): FinalizedPalette {
  const { secondary } = block.palette;
  const emphasis = { 45: secondary, 70: secondary, 100: secondary };
  // Pressable elements have the secondary color on near-white blocks, and shades of the block's color on others.
  const [seed, fixedShades] = block.shades.isCloseToWhite ? [secondary] : ['white', actionShades(block)];
  return finalizeColorPalette(
    createColorPalette(
      createColorStack('white', 'accent', true, { default: emphasis, dark: emphasis }),
      createColorStack(seed, 'interactive', true, fixedShades),
      createColorStack(seed, 'brand', true, fixedShades),
    ),
  );
}

function lightBlockActions({ key, palette, safeMode, shades }: Block, tokens: SurfaceTokenSet) {
  const actions = {
    click: tokens.backgroundColor.click,
    clickHard: tokens.backgroundColor.clickHard,
    border: tokens.borderColor.brand,
    text: tokens.font.color.brand,
  };
  // Safe mode refuses a light secondary color, which would be hard to see on a near-white block:
  // #E65722 has a contrast of about 5.8 to black but 3.7 to white and is refused, while #006AE1
  // with about 4.1 and 5.1 is taken. The secondary block is left out, since there the color would
  // lie on itself.
  const takesSecondary =
    (!safeMode || !isLightColor(palette.secondary)) && shades.isCloseToWhite && key !== 'secondary';
  if (!takesSecondary) return actions;
  const { base, accent, container } = pickShadesFromStack(blockSwatches(palette.secondary));
  return {
    click: { ...actions.click, base, hover: accent, active: container },
    clickHard: { ...actions.clickHard, hover: base, active: base },
    border: { ...actions.border, base },
    text: { ...actions.text, base, hover: accent },
  };
}

/**
 * Returns the tokens that all colored blocks change: their backgrounds are shades of the block's color, and their
 * text and borders have a single color.
 */
function inkOnColor({ shades }: Block, tokens: SurfaceTokenSet, ink: Ink): Changes<SurfaceTokenSet> {
  const { backgroundColor, borderColor, font } = tokens;
  // Used for both danger and success, so their own hues disappear from these tokens on a colored
  // block.
  const outcomeBackground = {
    surface: shades.container,
    fill: { base: ink.full, hover: backgroundColor.click.hover, active: backgroundColor.click.active },
  };
  const outcomeBorder = {
    base: ink.full,
    focus: ink.full,
    active: borderColor.brand.active,
    hover: borderColor.brand.hover,
    disabled: ink.faint,
  };
  const outcomeText = { base: ink.full, hover: ink.full, disabled: ink.faint };
  return {
    backgroundColor: {
      base: shades.container,
      disabled: shades.container,
      hover: backgroundColor.interactive.hover,
      accent: { fill: { base: ink.full } },
      danger: outcomeBackground,
      success: outcomeBackground,
      interactive: { base: shades.base, surface: shades.container },
      warning: { surface: shades.container },
      brand: { disabled: shades.accent },
      fillNeutral: { base: ink.soft },
      clickNeutral: { hover: backgroundColor.interactive.hover, surface: backgroundColor.interactive.hover },
    },
    borderColor: {
      base: ink.full,
      soft: ink.soft,
      disabled: ink.faint,
      danger: outcomeBorder,
      success: outcomeBorder,
      interactive: { focus: ink.full },
      brand: { focus: ink.full },
    },
    font: {
      color: {
        base: ink.full,
        soft: ink.soft,
        disabled: ink.faint,
        neutral: { base: ink.full, hover: ink.full },
        danger: outcomeText,
        success: outcomeText,
        brand: { active: font.color.interactive.base },
        interactive: { focus: ink.full },
      },
    },
  };
}

function lightBlock(block: Block): SurfaceTokenSet {
  const { swatches, shades } = block;
  const tokens = withExperimentalBlocksTokens(
    generateAllBackgroundRamps(selvoDefaultTheme(blockPalette(block))),
  );
  // These are the formula's values, read before any change. The near-white case below therefore
  // reuses the formula's click color, not the secondary one from actions.
  const { backgroundColor, borderColor, font } = tokens;
  const actions = lightBlockActions(block, tokens);
  const ink = inkOf(swatches, 'max');

  const withActions = replaceTokens(tokens, {
    backgroundColor: {
      active: shades.accent,
      neutral: { active: generatedShade(swatches, 70) },
      click: actions.click,
      clickHard: actions.clickHard,
    },
    borderColor: { brand: actions.border },
    font: {
      color: {
        base: ink.full,
        neutral: { hover: ink.full },
        brand: actions.text,
        interactive: actions.text,
      },
    },
  });

  if (shades.isCloseToWhite) {
    return replaceTokens(withActions, {
      backgroundColor: {
        accent: { fill: { base: backgroundColor.accent.fill.active } },
        neutral: { base: shades.accent },
        selectList: { active: backgroundColor.click.base },
      },
      borderColor: { interactive: { focus: borderColor.interactive.base } },
      font: { color: { brand: { active: font.color.interactive.fill } } },
    });
  }

  // The order matters: inkOnColor overrides some of the actions set above, such as the active
  // brand text, and the last changes go over both.
  return replaceTokens(replaceTokens(withActions, inkOnColor(block, tokens, ink)), {
    backgroundColor: { neutral: { base: 'transparent' }, selectList: { active: shades.container } },
    font: { color: { warning: { hover: ink.full } } },
  });
}

function darkBlock(block: Block): SurfaceTokenSet {
  const { swatches, shades } = block;
  const tokens = withExperimentalBlocksTokens(
    generateAllBackgroundRamps(selvoDarkFormula(blockPalette(block))),
  );
  // Text takes the light end of the stack here. Unlike lightBlock, this function has no near-white
  // case and never takes action colors from the secondary swatches.
  const ink = inkOf(swatches, 'zero');
  return replaceTokens(replaceTokens(tokens, inkOnColor(block, tokens, ink)), {
    backgroundColor: {
      active: shades.accent,
      neutral: { active: generatedShade(swatches, 15), base: shades.accent },
      selectList: { active: tokens.font.color.base },
    },
    font: { color: { warning: { base: ink.full } } },
  });
}

function blockTokens(key: BlockKey, palette: ThemePalette, safeMode: boolean): ShadedTokenSet {
  const swatches = blockSwatches(palette[key]);
  const shades = pickShadesFromStack(swatches);
  const block = { key, palette, safeMode, swatches, shades };
  // The block's own lightness decides, so one palette can give light and dark blocks side by side.
  const tokens = shades.isLight ? lightBlock(block) : darkBlock(block);
  return { ...tokens, block: shades, palette: { ...palette, safeMode } };
}

const themesByPalette = new Map<string, BlockTokenSets>();

/** Returns the themes of all blocks. They are cached and shared by all callers, which must not change them. */
export function buildThemes(palette: ThemePalette, safeMode = true): BlockTokenSets {
  // Colors are compared as written, so #FFF and #ffffff get separate entries. The key needs
  // safeMode because it can change the action colors and is stored in the tokens.
  const key = [palette.primary, palette.secondary, palette.background, palette.mood, safeMode].join(',');
  const known = themesByPalette.get(key);
  if (known) return known;

  const mood = blockTokens('mood', palette, safeMode);
  // Copies the tokens, so the mood block can receive a version of itself without changing the
  // object that the other blocks read.
  const withMood = (tokens: ShadedTokenSet): BlockTokenSet => ({
    ...tokens,
    experimentalBlocks: moodTokens(tokens, mood),
  });
  const themes = {
    primary: withMood(blockTokens('primary', palette, safeMode)),
    secondary: withMood(blockTokens('secondary', palette, safeMode)),
    background: withMood(blockTokens('background', palette, safeMode)),
    mood: withMood(mood),
  };
  themesByPalette.set(key, themes);
  return themes;
}
