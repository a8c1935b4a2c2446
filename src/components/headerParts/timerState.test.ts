import { formatDateTime, getTimerAccessibilityLabel } from './timerState';

const at = (currentDateTime: string) =>
  formatDateTime({
    startDateTime: '2030-03-10T10:00:00Z',
    endDateTime: '2030-03-10T14:00:00+02:00',
    priorHeaderMessage: 'Starts',
    duringHeaderMessage: 'Ends',
    expiredHeaderMessage: 'Over',
    currentDateTime,
  });

test.each([
  ['2030-03-09T07:56:56Z', 'Starts', [1, 2, 3, 4], [false, false]],
  ['2030-01-29T10:00:00Z', 'Starts', [40, 0, 0, 0], [false, false]],
  ['2030-03-10T10:00:00Z', 'Ends', [0, 2, 0, 0], [true, false]],
  ['2030-03-10T12:00:00Z', 'Over', [0, 0, 0, 0], [true, true]],
])(
  'at %s, the countdown shows "%s" and the time left %j',
  (now, headerText, [days, hours, minutes, seconds], [hasReachStartTime, hasReachEndTime]) => {
    expect(at(now)).toEqual({
      headerText,
      days,
      hours,
      minutes,
      seconds,
      hasReachStartTime,
      hasReachEndTime,
      showTimer: !hasReachEndTime,
    });
  },
);

test.each([
  ['2030-03-10T09:59:30Z', 'android', 'Starts under 1 m'],
  ['2030-03-10T09:59:30Z', 'ios', 'Starts 30 s'],
  ['2030-03-10T07:59:55Z', 'android', 'Starts 2 h'],
  ['2030-03-10T07:59:55Z', 'ios', 'Starts 2 h 5 s'],
  ['2030-03-11T00:00:00Z', 'android', 'Over'],
] as const)('at %s, the screen reader on %s reads out "%s"', (now, system, spoken) => {
  const words = { days: 'd', hours: 'h', minutes: 'm', seconds: 's', lessThan: 'under' };
  expect(getTimerAccessibilityLabel(at(now), words, system)).toBe(spoken);
});
