/*
 * Describes the look of the schedule screens: shared base, session list, personal schedule and
 * search.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * datePicker needs its zIndex to overlay the list that follows it. search.zeroState is positioned
 * absolutely at full size, so its opaque background covers what lies beneath.
 */
export const schedule = styleTable({
  base: {
    container: { flex: 1 },
    datePicker: { position: 'relative', zIndex: 9999 },
    list: { flex: 1 },
  },
  sessionList: {
    container: { flex: 1, backgroundColor: color('platform.background1') },
  },
  mySchedule: {
    container: { flex: 1, backgroundColor: color('platform.background2') },
    plusFloatingButton: { position: 'absolute', bottom: 16, right: 16 },
  },
  search: {
    zeroState: {
      position: 'absolute',
      top: 0,
      left: 0,
      width: '100%',
      height: '100%',
      backgroundColor: color('platform.background1'),
    },
  },
});
