/*
 * Builds the shades of one seed color for both themes and reduces them to one color per step.
 * createColorStack makes a swatch for each step and can mark one per theme to show the seed
 * itself. finalizeColorStack then lets each swatch choose between its exact, fixed and generated
 * color.
 */
import { relativeLuminance } from './color';
import { type ColorSwatch, createColorSwatch, finalizeColorSwatch } from './colorSwatch';
import { type NominalContrast, NominalContrasts, type StackTheme, stepLuminances } from './nominalContrasts';

/** The swatches of one seed color, in the order of `NominalContrasts`. */
export interface ColorStack<Label extends string = string> {
  label: Label;
  default: ColorSwatch[];
  dark: ColorSwatch[];
}

export type FixedShades = Partial<Record<StackTheme, Partial<Record<NominalContrast, string>>>>;

export type StackShades = Record<NominalContrast, string>;

function closestStep(color: string, theme: StackTheme): NominalContrast {
  const luminance = relativeLuminance(color);
  const distance = (step: NominalContrast) => Math.abs(stepLuminances[theme][step] - luminance);
  // The comparison is strict, so at equal distance the earlier step wins.
  return NominalContrasts.reduce((closest, step) => (distance(step) < distance(closest) ? step : closest));
}

function createSwatches(seedColor: string, theme: StackTheme, keepExact: boolean, fixed: FixedShades) {
  // An invalid seed color gives no swatch at any step, so the list is either complete or empty.
  // Lookups by index rely on this.
  const swatches = NominalContrasts.map((step) =>
    createColorSwatch(seedColor, theme, step, fixed[theme]?.[step]),
  ).filter((swatch) => swatch !== undefined);
  if (keepExact) {
    // The luminances depend on the theme, so the seed can land on different steps in the default
    // and the dark stack.
    const exactStep = closestStep(seedColor, theme);
    for (const swatch of swatches.filter(({ nominalContrast }) => nominalContrast === exactStep)) {
      swatch.exactColor = seedColor;
      swatch.useExact = true;
    }
  }
  return swatches;
}

export const createColorStack = <Label extends string>(
  seedColor: string,
  label: Label,
  keepExact = false,
  fixedShades: FixedShades = {},
): ColorStack<Label> => ({
  label,
  default: createSwatches(seedColor, 'default', keepExact, fixedShades),
  dark: createSwatches(seedColor, 'dark', keepExact, fixedShades),
});

const finalizeSwatches = (swatches: ColorSwatch[]): StackShades =>
  Object.assign({}, ...swatches.map(finalizeColorSwatch));

export const finalizeColorStack = (stack: ColorStack): Record<StackTheme, StackShades> => ({
  default: finalizeSwatches(stack.default),
  dark: finalizeSwatches(stack.dark),
});
