import { color, textOn, textStyle } from '../../styleReferences';
import { fill } from '../sharedEntries';
import { headerBackground } from '../slots';
import { styleTable } from '../styleTable';

export const discussions = styleTable({
  container: { flex: 1, width: '100%' },
  sectionSeparator: { height: 16, backgroundColor: 'transparent' },
  itemSeparator: { height: 24, backgroundColor: 'transparent' },
  headerSeparator: { height: 32, backgroundColor: 'transparent' },
  header: {
    container: { backgroundColor: color('primary'), paddingHorizontal: 16 },
  },
  footer: {
    container: { minHeight: 32, height: '100%', backgroundColor: color('platform.background2') },
    onlyDiscussionIsFeaturedContainer: { height: 24, backgroundColor: color('primary') },
  },
  sectionHeader: {
    container: { paddingTop: 24, paddingBottom: 16, paddingHorizontal: 16, backgroundColor: 'transparent' },
    firstWithParticipants: { paddingBottom: 24 },
    text: textStyle('h4', { color: textOn('platform.background2') }),
  },
  sectionHeaderFirst: {
    container: { paddingTop: 0, paddingBottom: 16, paddingHorizontal: 16, backgroundColor: color('primary') },
    text: textStyle('h4', { color: textOn(headerBackground) }),
  },
  item: {
    first: { ...fill, width: '100%', height: '50%', zIndex: 1, backgroundColor: color('primary') },
    featured: {
      ...fill,
      width: '100%',
      height: '100%',
      zIndex: 1,
      backgroundColor: color('primary'),
      paddingBottom: 16,
    },
    container: { zIndex: 2 },
  },
  upcomingSection: { marginTop: 16 },
  upcomingBackground: { backgroundColor: color('platform.onDark') },
  featuredBackground: { height: 40, backgroundColor: color('primary') },
});
