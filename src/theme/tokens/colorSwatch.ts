import { isColor, withLuminance } from './color';
import { type NominalContrast, type StackTheme, stepLuminances } from './nominalContrasts';

/** The shade of a seed color at one step of its color stack. */
export interface ColorSwatch {
  readonly nominalContrast: NominalContrast;
  readonly generatedColor: string;
  /** A shade that was chosen by hand. It is used instead of the generated one. */
  adjustedColor?: string;
  useAdjusted: boolean;
  /** The seed color itself, at the step that is closest to it. It is used instead of both other shades. */
  exactColor?: string;
  useExact?: boolean;
}

export function createColorSwatch(
  seedColor: string,
  themeName: StackTheme,
  nominalContrast: NominalContrast,
  adjustedColor?: string,
): ColorSwatch | undefined {
  if (!isColor(seedColor)) {
    console.error(
      `[createColorSwatch]: "${seedColor}" is not a valid seedColor. \nProvide in CSS color value format`,
    );
    return undefined;
  }
  const isKnownTheme = themeName === 'default' || themeName === 'dark';
  if (!isKnownTheme) {
    console.error(`[createColorSwatch] themeName "${themeName}" is not valid, "default" was used.`);
  }
  const luminances = stepLuminances[isKnownTheme ? themeName : 'default'];
  return {
    nominalContrast,
    generatedColor: withLuminance(seedColor, luminances[nominalContrast] ?? luminances.max),
    ...(isColor(adjustedColor) ? { adjustedColor, useAdjusted: true } : { useAdjusted: false }),
  };
}

function finalizeColorSwatchValue(swatch: ColorSwatch): string {
  const { exactColor, useExact, adjustedColor, useAdjusted, generatedColor } = swatch;
  return (useExact && exactColor) || (useAdjusted && adjustedColor) || generatedColor;
}

export const finalizeColorSwatch = (swatch: ColorSwatch): Partial<Record<NominalContrast, string>> => ({
  [swatch.nominalContrast]: finalizeColorSwatchValue(swatch),
});
