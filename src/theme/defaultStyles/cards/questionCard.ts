/*
 * Declares the look of a question card in a list, and under `current` that of the question being
 * shown. Some entries mix their own layout with nested entries: `header.actions` has a
 * `flexDirection` next to the style of its `button`, so a nested name must not collide with a
 * style property. Text colors mostly come from `textOn`, which picks a color readable on the named
 * background, so they follow a brand that turns the surface dark. The variants `plain`, `striped`,
 * `declined` and `selected` are meant to be layered over `container`, which sets the margins and
 * the rounded corners.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { cardShadow } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * `plain` has a transparent border of 2, the same width as that of `selected`, so selecting a
 * plain card colors the border without shifting the content; `striped` and `declined` have no
 * border to reserve that room. The overlay of `declined` repeats the card's radius of 8 so that
 * its tint stays within the corners. In `actionSection` the button is 24 high and its `hitSlop`
 * adds 20 below, which makes 44 points that react to a touch and reach over the text under it. The
 * `zIndex` of 1 keeps the button above that text, so the press goes to the button.
 */
export const questionCard = styleTable({
  current: {
    container: { backgroundColor: color('platform.background1'), alignSelf: 'stretch' },
    content: { paddingTop: 24, paddingBottom: 24, paddingLeft: 16, paddingRight: 16 },
    title: textStyle('h4', { marginBottom: 12 }),
    flexContent: { display: 'flex', flexDirection: 'row' },
    emptyText: textStyle('body2', {
      color: textOn('platform.surface1', { opacity: 70 }),
      flexShrink: 1,
      paddingLeft: 16,
    }),
    emptyStateIcon: {
      color: color('platform.onLight', { opacity: 30 }),
      style: { height: 35, width: 35 },
    },
    undisplayButton: {
      color: color('action'),
      style: { minWidth: 24, height: 24, paddingLeft: 24 },
    },
  },
  container: {
    marginBottom: 8,
    marginHorizontal: 8,
    borderRadius: 8,
    backgroundColor: color('platform.surface1'),
    alignSelf: 'stretch',
  },
  content: { padding: 16 },
  header: {
    content: { paddingBottom: 16, flexDirection: 'row', alignItems: 'center' },
    actions: {
      right: 0,
      flexDirection: 'row',
      button: { minWidth: 24, height: 24, paddingLeft: 24, color: color('action') },
    },
  },
  body: {
    content: { flexDirection: 'row' },
    textSection: {
      flex: 1,
      flexDirection: 'column',
      justifyContent: 'flex-start',
      alignItems: 'stretch',
      text: textStyle('body1', { color: textOn('platform.surface1') }),
    },
    actionSection: {
      content: { flexDirection: 'column', alignItems: 'center', justifyContent: 'flex-start' },
      container: { paddingLeft: 16, elevation: 0 },
      button: {
        minWidth: 24,
        padding: 0,
        marginBottom: 4,
        height: 24,
        width: 24,
        color: color('action'),
        zIndex: 1,
        hitSlop: { top: 0, bottom: 20, left: 0, right: 0 },
      },
      text: textStyle('body2', {
        minWidth: 24,
        marginHorizontal: 0,
        marginVertical: 0,
        textAlign: 'center',
        color: textOn('platform.surface1', { opacity: 70 }),
      }),
      smallFont: { fontSize: 13 },
    },
  },
  newFooter: {
    content: {
      marginTop: 8,
      display: 'flex',
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'flex-start',
    },
    items: { marginRight: 12 },
    attendee: {
      text: textStyle('caption1', { color: textOn('platform.surface1') }),
    },
  },
  footer: {
    content: { flexDirection: 'row', paddingTop: 16 },
  },
  answer: {
    container: { display: 'flex', flex: 1, marginTop: 16 },
    text: textStyle('body2', { fontStyle: 'italic', color: textOn('platform.surface1', { opacity: 70 }) }),
  },
  actions: {
    content: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 16 },
    buttons: {
      flexDirection: 'row',
      button: { minWidth: 24, height: 24, paddingLeft: 24, color: color('action') },
    },
  },
  plain: { borderWidth: 2, borderColor: 'transparent', backgroundColor: color('platform.surface1') },
  striped: {
    borderWidth: 0,
    borderColor: 'transparent',
    backgroundColor: color('platform.surface1'),
    color: color('platform.onLight', { opacity: 10 }),
  },
  declined: {
    borderWidth: 0,
    borderColor: 'transparent',
    backgroundColor: color('platform.surface1'),
    overlay: { backgroundColor: color('platform.onLight', { opacity: 5 }), borderRadius: 8 },
  },
  selected: { borderWidth: 2, borderColor: textOn('platform.surface1') },
  // Size and color of the triangle in the card's corner, which marks the user's own question.
  mark: {
    size: 16,
    margin: 8,
    radius: 8,
    backgroundColor: color('platform.background2'),
    color: color('primary'),
  },
  shadow: cardShadow,
  clickableText: {
    container: { flex: 1, minHeight: 24, justifyContent: 'center' },
    text: {
      clickable: textStyle('caption1Active', { color: textOn('platform.surface1') }),
      common: textStyle('body2', { color: textOn('platform.surface1', { opacity: 70 }) }),
      anonymousName: textStyle('caption1', { color: textOn('platform.surface1', { opacity: 70 }) }),
    },
  },
  sideAnimation: {
    container: { width: '100%' },
  },
});
