import { applyPickedDate, moveStart, toPickerDate, toServiceTime, validateTimeWindow } from './timeWindow';

const at = (time: string, day = '02-15') => `2027-${day}T${time}:00.000Z`;
const saved = { start: at('14:00'), end: at('15:00') };

test.each([
  ['past the end', moveStart(saved, at('15:30')), at('16:30'), [true, true, true]],
  ['onto the end', moveStart(saved, at('15:00')), at('15:00'), [true, false, true]],
  [
    'back, in another time zone',
    moveStart(saved, '2027-02-15T09:00:00-05:00'),
    at('15:00'),
    [true, true, false],
  ],
  [
    'to a day after the end',
    { ...saved, end: at('14:00', '02-14') },
    at('14:00', '02-14'),
    [false, false, true],
  ],
])('a start that is moved %s', (_name, window, end, [isDateValid, isTimeValid, isChanged]) => {
  expect(window.end).toBe(end);
  expect(validateTimeWindow(window, saved)).toEqual({ isDateValid, isTimeValid, isChanged });
});

test('the service and the date picker receive the local time of the given time zone', () => {
  expect(toServiceTime(at('15:00'), 'America/New_York')).toBe(at('10:00'));
  expect(toPickerDate(at('15:00'), 'America/New_York')).toEqual(new Date(2027, 1, 15, 10));
});

test.each([
  ['date', at('14:00', '03-31')],
  ['time', at('23:05')],
  ['datetime', at('22:05', '03-31')],
] as const)(
  'a picked %s applies to the given time zone, even across a short month and a daylight saving change',
  (mode, expected) => {
    expect(applyPickedDate(at('15:00'), new Date(2027, 2, 31, 18, 5), mode, 'America/New_York')).toBe(
      expected,
    );
  },
);
