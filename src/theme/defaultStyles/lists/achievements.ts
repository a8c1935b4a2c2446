/*
 * Declares the look of the header above the achievements list, with the points and a filter
 * button.
 */
import { color, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * `row-reverse` puts the first child at the right edge. The button's negative right margin moves
 * it 9 points further out.
 */
export const achievements = styleTable({
  listHeader: {
    container: { flex: 1, flexDirection: 'row-reverse' },
    points: textStyle('caption1Active', {
      maxWidth: 400,
      alignSelf: 'flex-start',
      marginLeft: 15,
      marginTop: 15,
      color: color('platform.gameStats'),
    }),
    filter: { flex: 1, alignSelf: 'flex-end' },
    filterButton: {
      alignSelf: 'flex-end',
      maxWidth: 250,
      minWidth: 150,
      width: 150,
      height: 48,
      marginRight: -9,
      borderRadius: 0,
      text: { fontSize: 13, margin: 5, color: color('primary', { opacity: 70 }) },
    },
  },
});
