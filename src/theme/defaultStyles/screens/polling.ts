/*
 * Describes the look of the poll screens.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * listFooter takes the remaining height and pushes its content to the bottom.
 */
export const polling = styleTable({
  pollDetail: {
    container: { flex: 1, backgroundColor: color('platform.background2') },
  },
  listFooter: { flex: 1, justifyContent: 'flex-end' },
});
