import { textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const event = styleTable({
  container: { marginTop: -48 },
  containerDownloaded: { marginTop: -16 },
  sectionHeader: textStyle('caption1', {
    marginTop: 24,
    marginBottom: 8,
    marginHorizontal: 12,
    color: textOn('platform.background1', { opacity: 70 }),
  }),
  listFooter: { height: 120 },
});
