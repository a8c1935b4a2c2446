import { color, textOn } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const session = styleTable({
  headerTextContainer: { paddingHorizontal: 0, paddingVertical: 16, minWidth: 56 },
  toggleSectionButton: { width: 80, height: 80, position: 'absolute' },
  toggleSectionIcon: { position: 'absolute', top: 16, right: 8, tintColor: color('action') },
  contentContainerStyle: { flexGrow: 1 },
  itemSeparator: { marginLeft: 78 },
  collapsedHeader: { flexDirection: 'row', alignItems: 'flex-start', height: 64 },
  collapsedHeaderText: { flex: 1, justifyContent: 'flex-start' },
  item: {
    container: { paddingLeft: 80, paddingRight: 56, paddingTop: 16, paddingBottom: 0 },
    content: { flex: 1 },
    timeRangeAndBadgeContainer: { flexDirection: 'row', flex: 1 },
    secondaryText: { paddingTop: 2 },
    tertiaryText: { paddingTop: 4 },
    timeRange: { flex: 1, paddingBottom: 16 },
    toggleSessionButtonContainer: {
      position: 'absolute',
      top: 0,
      right: 0,
      height: '100%',
      justifyContent: 'center',
      alignItems: 'center',
    },
    pillContainer: { paddingTop: 4, paddingBottom: 8 },
    toggleSessionButton: { minWidth: 28, height: 28, marginRight: 16 },
    togglePlaceholder: { borderRadius: 12, backgroundColor: textOn('platform.background1', { opacity: 10 }) },
    simpleCheckmark: { tintColor: color('action') },
  },
});
