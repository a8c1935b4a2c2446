import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const paginationDots = styleTable({
  container: { flexDirection: 'row' },
  dot: {
    base: { width: 8, height: 8, borderRadius: 4, marginHorizontal: 4 },
    inactive: { backgroundColor: color('platform.surface2', { opacity: 50 }) },
    active: { backgroundColor: color('platform.surface2', { opacity: 90 }) },
  },
});
