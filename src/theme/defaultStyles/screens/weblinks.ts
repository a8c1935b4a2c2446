/*
 * Describes the look of the list of web links.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * With flexGrow, a short list still fills the height, while a long one can exceed it.
 */
export const weblinks = styleTable({
  container: { flex: 1, backgroundColor: color('platform.background2') },
  list: {
    flexGrow: 1,
    paddingTop: 20,
    paddingHorizontal: 10,
    paddingBottom: 10,
    backgroundColor: color('platform.background2'),
  },
});
