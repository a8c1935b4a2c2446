import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const videoCardList = styleTable({
  container: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  indicators: { position: 'absolute', bottom: 0, marginBottom: 13, alignSelf: 'center' },
  separator: { width: 16 },
  leftControl: { position: 'absolute', top: 0, left: 0, bottom: 0, marginLeft: 8, justifyContent: 'center' },
  rightControl: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    marginRight: 8,
    justifyContent: 'center',
  },
  paginationDots: {
    container: { alignItems: 'center' },
    dot: {
      base: { marginHorizontal: 3 },
      active: { backgroundColor: color('platform.surface1') },
      inactive: {
        width: 6,
        height: 6,
        borderRadius: 3,
        backgroundColor: color('platform.surface1', { opacity: 30 }),
      },
    },
  },
});
