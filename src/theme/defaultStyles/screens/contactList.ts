/*
 * Styles the contact list, its sort header and the layer shown when there are no contacts.
 * `sortLabel` and `color` are bare colors, not style objects.
 */
import { color, textOn } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * `zeroState` covers its parent completely. `zeroStatePadded` changes only `top`, so combining
 * them moves the layer down by 64 without making it shorter.
 */
export const contactList = styleTable({
  container: { flex: 1 },
  listHeader: {
    sortLabel: color('platform.background1'),
    sortLabelStyles: {},
    sortLabelPadded: { paddingBottom: 16 },
    separator: { borderBottomWidth: 1, borderBottomColor: textOn('platform.background1', { opacity: 10 }) },
    separatorColumn: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderBottomWidth: 1,
      borderBottomColor: textOn('platform.background1', { opacity: 10 }),
    },
    zeroStatePadded: { top: 64 },
  },
  color: textOn('platform.background1', { opacity: 10 }),
  zeroState: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    backgroundColor: color('platform.background1'),
  },
});
