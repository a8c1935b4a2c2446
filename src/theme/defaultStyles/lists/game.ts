import { color, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const game = styleTable({
  item: {
    itemSeparator: { marginLeft: 24 },
    container: {
      backgroundColor: color('platform.background1'),
      paddingVertical: 16,
      flexDirection: 'row',
      alignItems: 'flex-start',
      justifyContent: 'space-between',
    },
    containerActive: { backgroundColor: color('platform.background2') },
    containerPadded: { paddingLeft: 24, paddingRight: 16 },
    textContainer: { flex: 1, paddingTop: 4, paddingRight: 36 },
    title: {
      base: textStyle('h5'),
      unstarted: { color: color('platform.onLight', { opacity: 70 }) },
      started: { color: color('platform.onLight') },
    },
    description: textStyle('body1', { paddingTop: 4, color: color('platform.onLight', { opacity: 70 }) }),
    sticker: { height: 48, width: 48, marginRight: 16 },
    points: {
      base: textStyle('caption1Active', { paddingTop: 8 }),
      unstarted: { color: color('platform.onLight', { opacity: 90 }) },
      started: { color: color('platform.gameStats') },
      completion: textStyle('caption2Active', { paddingTop: 8 }),
    },
    deepLinkButton: { justifyContent: 'flex-start', height: null, marginTop: 8 },
    completionContainer: { alignItems: 'center' },
  },
});
