/*
 * Builds the style tables of photo cards from the theme, one function for each pairing of size and
 * layout. `PhotoCard` picks a function from `photoCardVariants` and lays the caller's overrides
 * over its result. Parts that a table leaves out get no style from it, except that `PhotoCard`
 * falls back from `videoContainer` to `container` and from `squareImage` to `image`.
 */
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { type AppTheme, applyColorManipulations } from '@/theme';
import { getCardContainerStyles } from '../cards/cardStyles';

/** Styles for the parts of a photo card. A caller's styles are merged over the card's own. */
export interface PhotoCardStyles {
  shadow?: StyleProp<ViewStyle>;
  overflowContainer?: StyleProp<ViewStyle>;
  container?: StyleProp<ViewStyle>;
  /** Replaces `container` on a card with a play icon. */
  videoContainer?: StyleProp<ViewStyle>;
  squareImageContainer?: StyleProp<ViewStyle>;
  image?: StyleProp<ImageStyle>;
  squareImage?: StyleProp<ImageStyle>;
  dimmerOverlay?: StyleProp<ViewStyle>;
  textContainer?: StyleProp<ViewStyle>;
  /**
   * Comes after the caller's `textContainer` styles, so it wins over them while the card is
   * pressed.
   */
  textContainerPressed?: StyleProp<ViewStyle>;
  /** Style of the title. */
  text1?: StyleProp<TextStyle>;
  subTitle?: StyleProp<ViewStyle>;
  text2?: StyleProp<TextStyle>;
}

const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
/**
 * Must be spread after the card container's styles to remove their padding.
 */
const noPadding = { paddingVertical: 0, paddingHorizontal: 0 };
const clippedRow = { flex: 1, overflow: 'hidden', flexDirection: 'row' } as const;

/**
 * The texts lie in a strip over the lower edge of the picture. Unsetting `top` from `fill` lets
 * the strip take its height from the texts, at least 49. Pressing replaces its translucent color
 * with the plain one. There are no subtitle styles, as `PhotoCard` hides subtitles in this layout.
 */
function getVerticalStyles(theme: AppTheme): PhotoCardStyles {
  const { action, fontActionContained } = theme.colors;
  return {
    shadow: { flex: 1 },
    container: { ...getCardContainerStyles(theme), ...noPadding, flex: 1, overflow: 'hidden' },
    image: { width: '100%', height: '100%' },
    dimmerOverlay: fill,
    textContainer: {
      ...fill,
      top: undefined,
      paddingHorizontal: 6,
      paddingVertical: 4,
      minHeight: 49,
      justifyContent: 'center',
      backgroundColor: applyColorManipulations(action, { opacity: 80 }),
    },
    textContainerPressed: { backgroundColor: action },
    text1: { ...theme.text.h6, color: fontActionContained, textAlign: 'center' },
  };
}

/**
 * The dimmer is anchored at the left and 96 wide like `image`, so it covers just the picture. Both
 * widths must change together.
 */
function getHorizontalStyles(theme: AppTheme): PhotoCardStyles {
  const { fontBase, fontSoft } = theme.colors;
  const card = getCardContainerStyles(theme);
  return {
    shadow: { flex: 1 },
    container: { ...card, ...noPadding, ...clippedRow },
    videoContainer: { ...card, ...noPadding, ...clippedRow, paddingRight: 12 },
    squareImageContainer: { paddingLeft: 16 },
    image: { width: 96, height: '100%' },
    squareImage: { width: 96, height: 96, borderRadius: 6, alignSelf: 'center' },
    dimmerOverlay: { ...fill, right: undefined, width: 96 },
    textContainer: { flex: 1, paddingHorizontal: 12, justifyContent: 'center' },
    text1: { ...theme.text.h5, marginVertical: 6, color: fontBase },
    subTitle: { flexDirection: 'row' },
    text2: { ...theme.text.caption2, marginBottom: 4, color: fontSoft },
  };
}

/**
 * The radius is half the side, which makes a circle.
 */
const ROUND_IMAGE = { width: 72, height: 72, borderRadius: 36 };

/**
 * The shadow's width of 84 is the image's 72 plus 6 of padding on both sides.
 */
function getMiniVerticalStyles(theme: AppTheme): PhotoCardStyles {
  return {
    shadow: { width: 84, height: 136 },
    container: { ...getCardContainerStyles(theme), flex: 1, paddingVertical: 6, paddingHorizontal: 6 },
    image: ROUND_IMAGE,
    dimmerOverlay: fill,
    textContainer: { minHeight: 49, justifyContent: 'center' },
    text1: { ...theme.text.h5, paddingTop: 5, color: theme.colors.fontBase, textAlign: 'center' },
  };
}

/**
 * The dimmer covers the whole card here, not just the picture as in the full horizontal layout.
 */
function getMiniHorizontalStyles(theme: AppTheme): PhotoCardStyles {
  const { fontBase, fontSoft } = theme.colors;
  return {
    container: {
      ...getCardContainerStyles(theme),
      ...clippedRow,
      alignItems: 'center',
      paddingVertical: 12,
    },
    image: ROUND_IMAGE,
    dimmerOverlay: fill,
    textContainer: { flex: 1, paddingHorizontal: 16, justifyContent: 'center' },
    text1: { ...theme.text.h5, marginVertical: 6, color: fontBase },
    text2: { ...theme.text.caption2, marginBottom: 4, color: fontSoft },
  };
}

/**
 * Functions that return the styles for each layout. They are constants, so that `useThemedStyles` builds the styles
 * again only when the theme changes.
 */
export const photoCardVariants = {
  full: { vertical: getVerticalStyles, horizontal: getHorizontalStyles },
  miniature: { vertical: getMiniVerticalStyles, horizontal: getMiniHorizontalStyles },
};
