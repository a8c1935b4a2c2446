import { formatTime, getNewPosition } from './playbackTime';

test.each([
  [0, '00:00'],
  [59, '00:59'],
  [59.6, '01:00'],
  [3599.5, '01:00:00'],
  [3661, '01:01:01'],
  [36000, '10:00:00'],
])('%d seconds are shown as %s', (seconds, text) => expect(formatTime(seconds)).toBe(text));

test.each([
  [-5, 0],
  [100, 30],
  [250, 60],
])('on a track of 200 points for one minute, a touch at %d points is second %d', (x, time) => {
  expect(getNewPosition(x, 60, 200)).toBe(time);
});
