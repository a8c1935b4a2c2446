/*
 * Completes a few custom color stacks to a full palette and reduces it to plain shades.
 * createColorPalette uses the last stack given for a label, or else a standard stack that is
 * created once and then shared by later palettes. finalizeColorPalette picks one color per step
 * and hands the result to the formulas.
 */
import { type ColorStack, createColorStack, finalizeColorStack, type StackShades } from './colorStack';
import type { StackTheme } from './nominalContrasts';
import { type StandardLabel, standardDefinitions } from './standardPalette';

export type ColorPalette = Record<StandardLabel, ColorStack>;

export type PaletteShades = Record<StandardLabel, StackShades>;

export type FinalizedPalette = Record<StackTheme, PaletteShades>;

const standardStacks = new Map<StandardLabel, ColorStack>();

function standardStack(label: StandardLabel): ColorStack {
  const stack = standardStacks.get(label) ?? createColorStack(...standardDefinitions[label]);
  standardStacks.set(label, stack);
  return stack;
}

const mapLabels = <Value>(compute: (label: StandardLabel) => Value): Record<StandardLabel, Value> =>
  Object.fromEntries(
    (Object.keys(standardDefinitions) as StandardLabel[]).map((label) => [label, compute(label)]),
  ) as Record<StandardLabel, Value>;

/** Creates a palette from the given color stacks. Labels without one get the standard stack. */
export const createColorPalette = (...stacks: ColorStack<StandardLabel>[]): ColorPalette =>
  mapLabels((label) => stacks.findLast((stack) => stack.label === label) ?? standardStack(label));

/**
 * Finalizes each label once, then regroups from label first to theme first: shades.brand.dark
 * becomes dark.brand.
 */
export function finalizeColorPalette(palette: ColorPalette): FinalizedPalette {
  const shades = mapLabels((label) => finalizeColorStack(palette[label]));
  return {
    default: mapLabels((label) => shades[label].default),
    dark: mapLabels((label) => shades[label].dark),
  };
}
