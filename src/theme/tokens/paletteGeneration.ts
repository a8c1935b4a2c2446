/** Makes palettes of design tokens from seed colors. */

export { createAccessoryPaletteFromSeed } from './accessoryPalette';
export { createColorPalette, finalizeColorPalette } from './colorPalette';
export { createColorStack, finalizeColorStack } from './colorStack';
export { createColorSwatch, finalizeColorSwatch, finalizeColorSwatchValue } from './colorSwatch';
export { darkFormula, defaultFormula } from './formulas';
export { standardDefinitions, standardLabels } from './standardPalette';
