import { layoutCalendarDay } from './dayLayout';
import { getScrollTarget } from './useCalendarAutoScroll';

const at = (time: string, day = 14) => `2030-05-${day}T${time}:00.000Z`;
const items = [
  ['09:00', '11:30'],
  ['12:00', '12:30'],
  ['15:00', '20:00'],
].map(([start = '', end = '']) => ({ id: start, name: start, startTime: at(start), endTime: at(end) }));
const bounds = { startTime: at('00:00'), endTime: at('23:59') };
const { itemSections } = layoutCalendarDay(items, bounds.startTime, bounds.endTime, 10);

test.each([
  ['what was asked for', { selectedSessionDate: at('11:00'), indicatorTime: at('12:00') }, false, '11:00'],
  ['the present', { indicatorTime: at('13:00'), isLastDay: true }, false, '13:00'],
  ['the start of what is running', { indicatorTime: at('10:20') }, false, '09:00'],
  ['the present, where that would hide what is next', { indicatorTime: at('11:00') }, false, '11:00'],
  ['the start of what is long running, with nothing to come', { indicatorTime: at('18:30') }, false, '15:00'],
  ['the present, where that is too long ago', { indicatorTime: at('19:30') }, false, '19:30'],
  ['the last item of the event', { indicatorTime: at('12:00', 20), isLastDay: true }, false, '15:00'],
  ['that only once', { indicatorTime: at('12:00', 20), isLastDay: true }, true, '09:00'],
  ['the first item of a day to come', { indicatorTime: at('12:00', 10), isLastDay: true }, false, '09:00'],
  ['the start of an empty day', { itemSections: [] }, false, '00:00'],
])('scrolls to %s', (_name, day, hasAutoScrolled, time) => {
  expect(getScrollTarget({ ...bounds, items, itemSections, ...day }, hasAutoScrolled)).toBe(at(time));
});
