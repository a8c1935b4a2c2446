/*
 * Describes the look of text inputs: a shared base, then single-line, multiline and search
 * variants that list just the properties they set themselves.
 */
import { color, textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

/**
 * In search, the icon starts 10 points from the left, and the inset of 40 keeps the text clear of
 * it. roundContainer needs overflow 'hidden', or the background of textInputContainer would show
 * outside its rounded corners. The outlined variant has a border on all sides, where base has just
 * one at the bottom.
 */
export const textFields = styleTable({
  base: {
    container: { flexDirection: 'row', margin: 0, borderBottomWidth: 1 },
    label: textStyle('caption1'),
    errorMessage: textStyle('caption1', { textAlign: 'right' }),
    textInputWrapper: { flexGrow: 1 },
    textClearWrapper: { marginRight: 24 },
    textInput: textStyle('input', { flexGrow: 1, paddingLeft: 0, margin: 0 }),
    textInputWithClear: { paddingRight: 8 },
    clearButton: { position: 'absolute', right: 10, top: 12 },
  },
  singleline: {
    text: {
      textInput: { minHeight: 48 },
    },
    number: {
      textInput: textStyle('h3', { minHeight: 48 }),
    },
  },
  multiline: {
    outlined: {
      container: { borderWidth: 1, padding: 8, borderRadius: 8 },
      textInput: { paddingTop: 0, minHeight: 80 },
    },
    underlined: {
      container: { padding: 8 },
      textInput: { paddingTop: 0, minHeight: 80 },
    },
  },
  search: {
    container: { flexDirection: 'row', alignItems: 'center' },
    roundContainer: {
      borderRadius: 24,
      borderWidth: 1,
      width: '100%',
      overflow: 'hidden',
      paddingLeft: 0,
      paddingRight: 0,
    },
    icon: { position: 'absolute', left: 10, top: 12 },
    textInputContainer: { backgroundColor: color('platform.onDark'), paddingLeft: 40 },
    textInput: { lineHeight: 45, marginLeft: 40 },
  },
});
