import { PixelRatio } from 'react-native';

/** Returns the length scaled with the phone's font size, but by no more than `maxScale`. */
export const scaleWithFontSize = (length: number, maxScale = 1.5): number =>
  length * Math.min(Math.max(PixelRatio.getFontScale(), 1), maxScale);
