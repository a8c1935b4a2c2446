/*
 * Declares the look of the calendar's sessions, free slots and appointments, together with the
 * measures used for placing them. A session has three layouts, for one, two or more lines, which
 * differ in padding and alignment, and it combines one of them with either `inactive` or `active`.
 * The fixed font sizes and line heights override those of the named text styles, since the space
 * for a card follows from its duration.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * With 3 points a minute, an hour takes 180 points and five minutes take 15, exactly one line
 * height of the session texts; change these values together. `active` sets elevation and shadow to
 * 0 explicitly, which cancels the values of `inactive` if both are applied. The button in the
 * corner has `elevation` besides `zIndex`, because on Android elevation also decides which view is
 * drawn on top.
 */
export const schedule = styleTable({
  // Height of a minute in the calendar, in points. The calendar positions its cards by this value and those below.
  minuteHeight: 3,
  container: { horizontalMargin: 8 },
  cardContainer: {
    marginVertical: 4,
    marginHorizontal: 4,
    borderRadius: 8,
    overflow: 'hidden',
    truncatedCard: { width: 24 },
  },
  session: {
    singleLineContainer: {
      paddingHorizontal: 12,
      paddingVertical: 0,
      flexDirection: 'row',
      alignItems: 'center',
    },
    twoLineContainer: { paddingVertical: 8, paddingHorizontal: 12, justifyContent: 'center' },
    multiLineContainer: { paddingVertical: 12, paddingHorizontal: 12 },
    inactive: {
      elevation: 1,
      shadowOpacity: 0.1,
      shadowRadius: 4,
      shadowColor: color('platform.surface2'),
      backgroundColor: color('platform.surface1'),
    },
    active: {
      elevation: 0,
      shadowOpacity: 0,
      shadowRadius: 0,
      shadowColor: color('platform.surface2'),
      backgroundColor: color('platform.background2'),
    },
    name: textStyle('caption1', {
      fontSize: 12,
      fontWeight: '700',
      lineHeight: 15,
      paddingTop: 1,
      paddingBottom: 1,
      color: color('platform.surface2'),
    }),
    location: textStyle('caption1', {
      fontSize: 11,
      fontWeight: '600',
      lineHeight: 15,
      color: color('platform.surface2'),
      marginRight: 12,
    }),
    timeRange: textStyle('caption2', {
      fontSize: 10,
      fontWeight: '400',
      lineHeight: 15,
      color: color('platform.surface2'),
    }),
    addRemoveSessionButton: { position: 'absolute', zIndex: 1, elevation: 1, right: 0, top: 0 },
  },
  freeTime: {
    container: {
      alignItems: 'center',
      borderWidth: 1.5,
      borderStyle: 'dashed',
      borderColor: textOn('platform.background2', { opacity: 20 }),
    },
    label: textStyle('body2', { marginBottom: 4, color: textOn('platform.background2', { opacity: 70 }) }),
    button: { height: 'auto' },
  },
  appointment: {
    containerStyles: { paddingLeft: 0 },
    contentSection: { flex: 1, alignSelf: 'center' },
    content: { alignSelf: 'flex-start', paddingVertical: 0 },
    contentContainer: { flexDirection: 'row', alignItems: 'center' },
    contentContainerPending: { opacity: 0.7 },
    scheduleIcon: { width: 16, height: 16, marginRight: 5, marginTop: 4, alignSelf: 'flex-start' },
    name: { flex: 1 },
    collapseIcon: { minWidth: 20, height: 20 },
    collapseIconOpen: { transform: [{ rotate: '180deg' }] },
  },
});
