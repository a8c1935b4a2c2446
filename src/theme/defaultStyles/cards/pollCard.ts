/*
 * Declares the look of a poll card, from its frame and question down to the choices, the result
 * rows and the radio buttons. Colors are written as references such as `color('action')` and fonts
 * as named text styles with overrides; both are placeholders that are replaced when a runtime
 * configuration is built, so a change of theme recolors the card without an edit here. Slots that
 * carry a state, such as `containerActive`, `selected` or `disabled`, hold a few properties and
 * rely on being layered over their base slot. The `opacity` given to `color` is a percentage,
 * whereas a plain `opacity` style runs from 0 to 1.
 */
import { color, textStyle } from '../../styleReferences';
import { cardShadow, fill } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * A choice and a result row share the height of 64, so a swap from one to the other need not move
 * the card: a choice has 20 of padding above and below, which leaves 24, the size of the radio
 * icon. In a result row both halves have `flex: 1`, and the lower one keeps a margin of 16, so
 * each gets (64 - 16) / 2 = 24. The gauge takes 4 + 3 + 4 = 11 of that. Its `back` spans the full
 * width, while `front` declares none, as its width depends on the votes. `disabledSelected` must
 * come after `selected` to replace its background.
 */
export const pollCard = styleTable({
  container: {
    paddingBottom: 8,
    borderRadius: 8,
    backgroundColor: color('platform.surface1'),
    alignSelf: 'stretch',
  },
  displayedContainer: { borderWidth: 2, borderColor: color('action') },
  header: {
    container: {
      marginTop: 16,
      marginBottom: 16,
      marginHorizontal: 16,
      display: 'flex',
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
    },
    leftSide: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
    rightSide: { flex: 1, alignItems: 'flex-end' },
    display: {
      action: {
        button: { minWidth: 24, minHeight: 24, height: 24, color: color('action') },
      },
    },
  },
  question: {
    container: { paddingTop: 16, paddingHorizontal: 16 },
    badge: { marginBottom: 16, flexDirection: 'row-reverse' },
    text: textStyle('input', { marginBottom: 16 }),
    note: { marginBottom: 20, color: color('platform.onLight', { opacity: 70 }) },
  },
  content: {
    container: { marginTop: 16, width: '100%', backgroundColor: color('platform.surface1') },
    choiceContainer: { paddingHorizontal: 16 },
    submitButton: { marginBottom: 16, marginTop: 16, marginLeft: 36, marginRight: 36 },
  },
  toggleButton: {
    width: 8,
    height: 4,
    minWidth: 8,
    marginTop: 16,
    marginBottom: 4,
    alignSelf: 'center',
    tintColor: color('platform.onLight', { opacity: 70 }),
  },
  icon: { width: 13, height: 13, tintColor: color('platform.onLight'), alignItems: 'center' },
  shadow: cardShadow,
  choice: {
    container: {
      width: '100%',
      backgroundColor: color('platform.background1'),
      minHeight: 64,
      paddingVertical: 20,
    },
    containerActive: { backgroundColor: color('platform.background2') },
  },
  result: {
    container: {
      width: '100%',
      backgroundColor: color('platform.background1'),
      height: 64,
      justifyContent: 'center',
    },
    topContainer: { flex: 1, flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-end' },
    bottomContainer: { flex: 1, marginBottom: 16 },
    title: textStyle('body2', { flex: 1, paddingRight: 8, color: color('platform.onLight') }),
    titleHighlighted: textStyle('h5', { color: color('platform.onLight') }),
    subtitle: textStyle('caption2', { flex: 1, color: color('platform.onLight') }),
    subtitleHighlighted: textStyle('caption2Active', { color: color('platform.onLight', { opacity: 70 }) }),
    checkmark: { tintColor: color('platform.onLight', { opacity: 70 }), marginRight: 2 },
    checkmarkHighlighted: { tintColor: color('platform.onLight') },
    percent: textStyle('body2', { color: color('platform.onLight') }),
    percentHighlighted: textStyle('h5', { color: color('platform.onLight') }),
    gaugeBar: {
      container: { paddingVertical: 4, width: '100%' },
      front: { height: 3, opacity: 1, backgroundColor: color('action', { opacity: 100 }) },
      back: {
        height: 3,
        opacity: 1,
        backgroundColor: color('platform.surface2', { opacity: 10 }),
        width: '100%',
      },
    },
  },
  selectItem: {
    container: { flexGrow: 1, flexDirection: 'row', paddingHorizontal: 16 },
    touchable: fill,
    radioButton: {
      icon: {
        base: {
          width: 24,
          height: 24,
          borderRadius: 12,
          // Applies until the line height of the label is known.
          top: 2,
          borderWidth: 2,
          borderColor: color('platform.onLight', { opacity: 30 }),
          marginRight: 8,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: 'transparent',
        },
        selected: { borderWidth: 0, backgroundColor: color('action') },
        disabled: { borderColor: color('platform.disabled') },
        disabledSelected: { backgroundColor: color('platform.disabled') },
      },
      label: {
        base: textStyle('body2', { flex: 1, color: color('platform.onLight') }),
        selected: textStyle('h6', { color: color('platform.onLight') }),
      },
      position: {
        base: textStyle('body2', { color: color('platform.onLight'), paddingRight: 8 }),
        selected: textStyle('h6', { color: color('platform.onLight') }),
      },
    },
  },
});
