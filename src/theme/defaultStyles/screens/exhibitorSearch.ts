/*
 * Covers the whole parent with an opaque layer whose content starts 150 down.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const exhibitorSearch = styleTable({
  emptyStateWrapper: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    paddingTop: 150,
    backgroundColor: color('platform.background1'),
  },
});
