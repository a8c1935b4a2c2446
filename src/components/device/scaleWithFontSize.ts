import { PixelRatio } from 'react-native';

/** The height or width for texts that the phone enlarges, though no further than to `maxScale` times. */
export const scaleWithFontSize = (length: number, maxScale = 1.5): number =>
  length * Math.min(Math.max(PixelRatio.getFontScale(), 1), maxScale);
