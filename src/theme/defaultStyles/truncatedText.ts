/*
 * Describes the look of a text that can be expanded and collapsed.
 */
import { color, textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

/**
 * textWrapper is positioned absolutely, so the text does not stretch expander, which clips
 * whatever exceeds its height. measurement is absolute too, which lets it take its natural height
 * inside a parent of height 0.
 */
export const truncatedText = styleTable({
  container: { alignSelf: 'stretch' },
  expander: { position: 'relative', width: '100%', overflow: 'hidden' },
  textWrapper: { position: 'absolute', left: 0, top: 0, right: 0 },
  text: textStyle('body2', { alignSelf: 'stretch' }),
  toggle: { alignSelf: 'flex-start', height: 'auto', marginTop: 8 },
  // Contains invisible copies of the text, whose height is measured.
  measurementHider: { height: 0, overflow: 'hidden', position: 'relative', width: '100%' },
  measurement: { position: 'absolute', left: 0, top: 0, right: 0, overflow: 'hidden' },
  sideBar: {
    container: { flexDirection: 'row', marginRight: 12 },
    bar: { width: 4, marginRight: 8, backgroundColor: color('secondary') },
  },
});
