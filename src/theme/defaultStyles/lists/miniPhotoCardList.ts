import { textOn } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const miniPhotoCardList = styleTable({
  list: {
    vertical: { height: 132 },
    horizontal: { height: 128 },
  },
  item: {
    vertical: { width: 72, height: 100, margin: 6 },
    horizontal: { width: 248, height: 128 },
  },
  separator: { width: 16 },
  horizontalItemSeparator: {
    width: '120%',
    height: 1,
    backgroundColor: textOn('platform.background1', { opacity: 10 }),
    marginVertical: 16,
  },
  content: { paddingHorizontal: 16 },
  container: { overflow: 'visible', minHeight: 150 },
  indicators: { marginVertical: 24, alignSelf: 'center' },
});
