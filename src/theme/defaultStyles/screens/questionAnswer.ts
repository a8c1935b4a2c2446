/*
 * Describes the look of the screen for writing a question or an answer.
 */
import { color, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * Not every entry is a style object: backgroundColor is a single color, and textInputOpacity holds
 * numbers for the parts and states of the input, not native style properties. Without padding, the
 * input shows 200 / 25 = 8 lines; textAlignVertical makes Android start them at the top.
 */
export const questionAnswer = styleTable({
  container: { flex: 1, paddingBottom: 42, backgroundColor: color('platform.surface1') },
  scrollView: { flexGrow: 1, paddingVertical: 10, paddingHorizontal: 20 },
  buttonBar: { paddingHorizontal: 20 },
  space: { marginTop: 16 },
  text: textStyle('body1', { color: color('platform.onLight') }),
  authorText: textStyle('h6', { marginBottom: 8 }),
  questionText: { marginBottom: 22 },
  backgroundColor: color('platform.surface1'),
  cancelColor: { color: color('platform.notification') },
  textInputContainer: { paddingBottom: 8, height: 'auto' },
  textInput: {
    textAlignVertical: 'top',
    color: color('platform.onLight'),
    height: 200,
    fontSize: 20,
    lineHeight: 25,
  },
  textInputOpacity: {
    borderFocused: 10,
    borderUnfocused: 10,
    selection: 50,
    placeholderText: 20,
    label: 70,
    helperMessage: 70,
    disabled: 50,
  },
  textInstructional: textStyle('h6', { paddingLeft: 44, paddingRight: 8, color: color('platform.onLight') }),
  textInputStyles: { flex: 1 },
});
