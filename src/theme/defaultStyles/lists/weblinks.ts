import { color, textOn, textStyle } from '../../styleReferences';
import { cardShadow } from '../sharedEntries';
import { styleTable } from '../styleTable';

export const weblinks = styleTable({
  container: {
    backgroundColor: color('platform.background2'),
    paddingVertical: 2,
    flexDirection: 'row',
    alignItems: 'stretch',
    alignContent: 'stretch',
  },
  rowItem: {
    flexDirection: 'column',
    width: '100%',
    marginVertical: 5,
    paddingVertical: 24,
    paddingLeft: 15,
    paddingRight: 30,
    borderRadius: 7,
    backgroundColor: color('platform.surface1'),
    ...cardShadow,
  },
  rowItemActive: { backgroundColor: color('platform.background2') },
  nameContainer: { position: 'relative' },
  name: textStyle('h4', { color: color('platform.onLight'), marginLeft: 10 }),
  urlContainer: {
    display: 'flex',
    marginTop: 10,
    flexDirection: 'row',
    alignItems: 'center',
    opacity: 0.7,
    marginLeft: 10,
  },
  icon: { marginRight: 4 },
  url: textStyle('caption1', { textAlign: 'left', color: textOn('platform.surface1') }),
});
