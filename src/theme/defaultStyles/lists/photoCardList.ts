import { styleTable } from '../styleTable';

export const photoCardList = styleTable({
  list: {
    vertical: { height: 168 },
    horizontal: { height: 128 },
  },
  item: {
    vertical: { width: 152, height: 168 },
    horizontal: { width: 248, height: 128 },
  },
  separator: { width: 16 },
  content: { paddingHorizontal: 16 },
  container: { overflow: 'visible' },
  indicators: { marginVertical: 24, alignSelf: 'center' },
});
