/*
 * Spaces the category items evenly: 8 above and beside each one, and 8 below the last.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const exhibitorCategoryList = styleTable({
  container: { flex: 1, backgroundColor: color('platform.background2') },
  contentContainer: { paddingBottom: 8, backgroundColor: color('platform.background2') },
  itemWrapper: { paddingHorizontal: 8, paddingTop: 8 },
});
