/*
 * Styles the row form of an appointment card, with a side bar, a schedule icon beside the title,
 * and a subtitle.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { fill } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * The container has no padding; the vertical 19 sits on textAndSubtitleContainer instead, so a bar
 * placed next to it can reach the top and bottom edges. Moving the padding to the container would
 * leave gaps around the bar. The icon is aligned to the top, so it stays by the first line of a
 * long title.
 */
export const card4Appointment = styleTable({
  container: { backgroundColor: color('platform.surface1'), flexDirection: 'row' },
  textAndSubtitleContainer: {
    paddingVertical: 19,
    paddingLeft: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  textContainer: { flex: 1 },
  title: textStyle('h5', { color: textOn('platform.surface1') }),
  subtitle: textStyle('body2', { color: textOn('platform.surface1', { opacity: 70 }) }),
  pressed: { backgroundColor: color('platform.background2') },
  iconAndTitleContainer: { flexDirection: 'row', alignItems: 'center' },
  scheduleIcon: { width: 16, height: 16, marginTop: 2, marginRight: 4, alignSelf: 'flex-start' },
  scheduleIconColorProps: { color: color('platform.onLight') },
  touchable: fill,
  roundCorner: { borderRadius: 8 },
  barSection: { marginRight: 2 },
});
