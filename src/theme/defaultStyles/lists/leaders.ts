import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const leaders = styleTable({
  item: {
    positionText: textStyle('h4', { paddingHorizontal: 4, color: textOn('platform.background1') }),
    positionTextWithBadge: { color: color('platform.onDark'), alignSelf: 'center' },
    positionBadge: { width: 32, height: 32, justifyContent: 'center', flex: 1 },
    pointsText: textStyle('body1', { color: textOn('platform.background1', { opacity: 70 }) }),
    pointsTextHighlight: textStyle('body1', { color: textOn('platform.background1') }),
    highlightContainer: {
      borderTopWidth: 1,
      borderBottomWidth: 1,
      borderColor: color('platform.gameStats'),
      shadowOffset: { width: 0, height: 0 },
      shadowOpacity: 0.1,
      shadowRadius: 4,
      elevation: 4,
      marginVertical: 4,
    },
  },
  itemSeparator: { marginLeft: 16 },
  infoText: textStyle('body2', {
    lineHeight: 18,
    color: textOn('platform.background1', { opacity: 70 }),
    paddingHorizontal: 16,
    paddingTop: 18,
    paddingBottom: 14,
  }),
  expandRow: {
    container: {
      flex: 0,
      width: '100%',
      backgroundColor: color('platform.background1'),
      paddingBottom: 10,
      paddingLeft: 4,
      alignItems: 'flex-start',
    },
  },
});
