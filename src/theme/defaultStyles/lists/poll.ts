import { color, textOn, textStyle } from '../../styleReferences';
import { fill } from '../sharedEntries';
import { styleTable } from '../styleTable';

export const poll = styleTable({
  list: {
    container: { flex: 1, width: '100%', backgroundColor: color('platform.background1') },
    itemSeparator: { marginLeft: 60 },
  },
  item: {
    container: {
      width: '100%',
      flexDirection: 'row',
      paddingVertical: 24,
      paddingHorizontal: 8,
      backgroundColor: '#FFFFFF',
      alignItems: 'center',
    },
    containerActive: { backgroundColor: '#F8F8F8' },
    disabled: { opacity: 0.3 },
    touchable: fill,
    icon: {
      marginHorizontal: 8,
      width: 28,
      height: 28,
      tintColor: color('platform.onLight', { opacity: 70 }),
    },
    content: {
      container: { flex: 1, marginHorizontal: 8 },
      primaryText: textStyle('body1', { color: color('platform.onLight'), paddingBottom: 2 }),
      secondaryText: textStyle('body2', { color: color('platform.onLight'), paddingTop: 2 }),
    },
    state: {
      container: { justifyContent: 'center' },
    },
    arrow: {
      container: { marginHorizontal: 8, justifyContent: 'center', alignItems: 'center' },
      icon: { tintColor: color('platform.onLight', { opacity: 70 }), width: 28, height: 28 },
    },
    placeholder: {
      backgroundColor: { backgroundColor: textOn('platform.background1', { opacity: 10 }) },
      content: {
        container: { flex: 1, paddingRight: 16 },
        primaryText: { marginBottom: 4 },
        secondaryText: { marginTop: 4 },
      },
      iconPlaceholder: { borderRadius: 14 },
    },
  },
});
