/*
 * Describes the look of the questions and answers of a session, including the banner above the
 * list and the settings for times. Most entries apply on both platforms, but the date and time
 * picker is split into common, android and iOS.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * createQuestionFAB spans the full width so that alignItems can center its button, although it is
 * positioned absolutely. textContainerError holds only a background, without the margins and
 * radius of textContainer. The platform branches differ in shape: android.date contains a
 * container, while iOS.date is itself a text style, so code must choose the platform before
 * reading it. On iOS, title, date and time have flex 1, 2 and 1, which gives them a quarter, a
 * half and a quarter of the row.
 */
export const sessionQA = styleTable({
  container: { flex: 1 },
  screenArea: { flex: 1, width: '100%', backgroundColor: color('platform.background2') },
  sortLabel: { paddingBottom: 24, backgroundColor: color('platform.background2') },
  createQuestionFAB: { alignItems: 'center', position: 'absolute', bottom: 24, width: '100%', zIndex: 1000 },
  listHeaderBanner: {
    container: { width: '100%', backgroundColor: color('platform.background2') },
    textContainer: {
      marginHorizontal: 8,
      marginVertical: 8,
      borderRadius: 8,
      padding: 4,
      backgroundColor: color('platform.disabled'),
    },
    textContainerError: { backgroundColor: color('platform.notification', { opacity: 20 }) },
    info: textStyle('caption1'),
    warning: { color: color('platform.errorOnLight') },
    error: { color: color('platform.notification') },
  },
  listFooterAdjustment: { height: 24 },
  // The height of a top tab.
  contentContainerStyle: { marginTop: 36 },
  timeSettings: {
    container: { flex: 1, width: '100%', backgroundColor: color('platform.background1') },
    dateTimePicker: {
      common: {
        container: { width: '100%', paddingLeft: 16, paddingRight: 16, paddingTop: 16 },
        strikeThrough: { textDecorationLine: 'line-through' },
      },
      android: {
        container: { alignItems: 'flex-start' },
        title: textStyle('caption1', {
          textAlign: 'left',
          color: textOn('platform.background1'),
          paddingBottom: 8,
        }),
        date: {
          container: { flexDirection: 'row', width: '100%' },
        },
      },
      iOS: {
        container: { flexDirection: 'row', alignItems: 'center' },
        title: textStyle('body1', { flex: 1, textAlign: 'left', color: textOn('platform.background1') }),
        date: textStyle('body1', { flex: 2, textAlign: 'center', color: textOn('platform.background1') }),
        time: textStyle('body1', { flex: 1, textAlign: 'right', color: textOn('platform.background1') }),
        highlighted: { color: color('action') },
      },
    },
  },
  headerButtons: { flexDirection: 'row', alignItems: 'center' },
});
