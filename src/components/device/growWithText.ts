import { PixelRatio } from 'react-native';

/** The height for texts that the phone enlarges, though no further than to `most` times. */
export const growWithText = (height: number, most = 1.5): number =>
  height * Math.min(Math.max(PixelRatio.getFontScale(), 1), most);
