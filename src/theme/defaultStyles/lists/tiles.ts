import { styleTable } from '../styleTable';

export const tiles = styleTable({
  tileItem: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
