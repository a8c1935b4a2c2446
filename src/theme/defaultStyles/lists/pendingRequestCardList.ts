import { styleTable } from '../styleTable';

export const pendingRequestCardList = styleTable({
  content: { paddingHorizontal: 16 },
  container: { overflow: 'visible' },
  separator: { width: 16 },
});
