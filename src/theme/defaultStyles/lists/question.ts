import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const question = styleTable({
  container: {
    width: '100%',
    alignSelf: 'flex-start',
    flex: 1,
    backgroundColor: color('platform.background2'),
  },
  listFooter: { height: 8 },
  sectionSeparator: { height: 16, backgroundColor: 'transparent' },
  itemSeparator: { height: 8, backgroundColor: 'transparent' },
  headerSeparator: { height: 24, backgroundColor: 'transparent' },
  sectionHeader: {
    container: { paddingBottom: 8, paddingHorizontal: 16, backgroundColor: color('platform.background2') },
    text: textStyle('h4', { color: textOn('platform.background2') }),
  },
});
