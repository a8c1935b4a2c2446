import { layoutCalendarDay } from './dayLayout';
import { getScrollTarget } from './useCalendarAutoScroll';

const at = (time: string, day = 14) => `2030-05-${day}T${time}:00.000Z`;
const items = [
  [at('20:00', 13), at('00:00')],
  [at('09:00'), at('11:30')],
  [at('10:00'), at('10:30')],
  [at('12:00'), at('12:30')],
  [at('15:00'), at('20:00')],
  [at('19:00'), at('23:40')],
].map(([startTime = '', endTime = '']) => ({ id: startTime, name: startTime, startTime, endTime }));
const bounds = { startTime: at('00:00'), endTime: at('23:59') };
const { itemSections } = layoutCalendarDay(items, bounds.startTime, bounds.endTime, 10);

test.each([
  ['what was asked for', { selectedSessionDate: at('11:00'), indicatorTime: at('12:00') }, false, '11:00'],
  ['the present', { indicatorTime: at('13:00'), isLastDay: true }, false, '13:00'],
  ['the first of two names', { indicatorTime: at('10:20') }, false, '09:00'],
  ['the present, where the start would hide what is next', { indicatorTime: at('11:00') }, false, '11:00'],
  ['the start of what is long running, with nothing to come', { indicatorTime: at('17:00') }, false, '15:00'],
  ['what began last, beside something long', { indicatorTime: at('19:30') }, false, '19:00'],
  ['the present, where all starts are too long ago', { indicatorTime: at('23:30') }, false, '23:30'],
  ['the last item of the event', { indicatorTime: at('12:00', 20), isLastDay: true }, false, '19:00'],
  ['that only once', { indicatorTime: at('12:00', 20), isLastDay: true }, true, '09:00'],
  ['the first item of a day, not the dinner before', { indicatorTime: at('12:00', 10) }, false, '09:00'],
  ['the start of an empty day', { itemSections: [] }, false, '00:00'],
])('scrolls to %s', (_name, day, hasAutoScrolled, time) => {
  expect(getScrollTarget({ ...bounds, items, itemSections, ...day }, hasAutoScrolled)).toBe(at(time));
});
