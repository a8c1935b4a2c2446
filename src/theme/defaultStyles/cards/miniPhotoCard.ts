/*
 * Styles a small card with a round photo and two lines of text, in a vertical and a horizontal
 * layout. Both layouts have the same keys, so code can choose one and then read it the same way.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * Keep the key sets equal when adding an entry; the empty dimmerOverlay and horizontal.shadow
 * objects are there to be read like the rest. The photo is a circle, as radius 36 is half of 72.
 * In the vertical layout a stacked photo and text need at least 72 + 49 = 121 units against a
 * height of 116, and the visible overflow lets the extra 5 show instead of being cut.
 */
export const miniPhotoCard = styleTable({
  vertical: {
    shadow: { height: 116 },
    overflowContainer: { flex: 1, overflow: 'visible' },
    container: {
      flex: 1,
      position: 'relative',
      borderRadius: 8,
      backgroundColor: color('platform.surface1'),
    },
    dimmerOverlay: {},
    image: { width: 72, height: 72, borderRadius: 36 },
    textContainer: {
      base: { minHeight: 49, justifyContent: 'center' },
    },
    text1: textStyle('h5', { paddingTop: 5, color: textOn('platform.surface1'), textAlign: 'center' }),
    text2: textStyle('caption2', { color: textOn('platform.surface2'), textAlign: 'center' }),
    dismissButton: { position: 'absolute', top: 0, right: 0 },
  },
  horizontal: {
    shadow: {},
    overflowContainer: { flex: 1, overflow: 'visible' },
    container: {
      flex: 1,
      alignSelf: 'stretch',
      borderRadius: 8,
      overflow: 'hidden',
      backgroundColor: color('platform.surface1'),
      flexDirection: 'row',
    },
    dimmerOverlay: {},
    image: { width: 72, height: 72, borderRadius: 36 },
    textContainer: {
      base: { flex: 1, paddingHorizontal: 16, alignItems: 'stretch', justifyContent: 'center' },
    },
    text1: textStyle('h5', { marginVertical: 6, color: textOn('platform.surface1'), textAlign: 'left' }),
    text2: textStyle('caption2', {
      marginBottom: 4,
      color: color('platform.onLight', { opacity: 70 }),
      textAlign: 'left',
    }),
    dismissButton: { position: 'absolute', top: 0, right: 0 },
  },
});
