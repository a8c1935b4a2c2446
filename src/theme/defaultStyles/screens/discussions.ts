/*
 * Styles the discussions list and the details of a single discussion. The header text takes its
 * color from the shared `headerBackground` slot, so it follows that slot instead of naming a color
 * of its own.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { fill } from '../sharedEntries';
import { headerBackground } from '../slots';
import { styleTable } from '../styleTable';

/**
 * `fill` is spread first so that the entries after it win. The high `zIndex` keeps `offline` above
 * its siblings.
 */
export const discussions = styleTable({
  header: {
    container: { paddingTop: 16, paddingBottom: 32 },
    description: textStyle('body2', { color: textOn(headerBackground) }),
    detailsContainer: { paddingTop: 16 },
  },
  main: {
    screenAreaHeader: { ...fill, width: '100%', backgroundColor: color('platform.background2') },
    screenAreaSubHeader: { flex: 0.7, width: '100%', backgroundColor: color('primary') },
    emptyState: { flex: 1, width: '100%', backgroundColor: color('platform.background2') },
    sectionList: { backgroundColor: color('platform.background2'), flexGrow: 0.7 },
    offline: { zIndex: 1000 },
    screenArea: { flex: 1 },
  },
  details: {
    header: { paddingHorizontal: 16, backgroundColor: color('primary') },
    content: { flex: 1 },
  },
});
