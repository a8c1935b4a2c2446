/*
 * Declares the look of an appointment in a list.
 */
import { styleTable } from '../styleTable';

/**
 * The bar takes up 66 + 12 + 6 = 84 points before the content. It is rounded on the left, and
 * `overflow` clips its filling to those corners.
 */
export const appointments = styleTable({
  item: {
    headerAndContentcontainer: { flexDirection: 'row' },
    container: { paddingTop: 16, paddingBottom: 0, flex: 1 },
    content: { flex: 1 },
    contentContainer: { flexDirection: 'row', alignItems: 'center' },
    scheduleIcon: { width: 16, height: 16, marginRight: 5, marginTop: 4, alignSelf: 'flex-start' },
    timeRangeAndBadgeContainer: { flexDirection: 'row', flex: 1 },
    secondaryText: { paddingTop: 2 },
    tertiaryText: { paddingTop: 4 },
    timeRange: { flex: 1, paddingBottom: 16 },
    barSection: {
      marginLeft: 66,
      width: 12,
      height: '100%',
      marginRight: 6,
      borderBottomLeftRadius: 10,
      borderTopLeftRadius: 10,
      overflow: 'hidden',
    },
  },
});
