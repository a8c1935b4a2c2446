/*
 * Checks which status message a session gets and how its duration is put into words. The table of
 * messages assumes that no stream is live, and the effect of a live stream has a test of its own.
 */
import { strings } from '@/localization/strings';
import { createTranslate } from '@/localization/translate';
import { formatDuration, getSessionInformationMessage } from './sessionTexts';

const translate = createTranslate('en-US', {});

// The first row sets two flags to show that the earlier message wins. The rows with 25 and 26
// percent lie on either side of the highlighting limit, which includes 25.
test.each([
  [{ showRequiredPill: true, showLimitedSeatsPill: true }, {}, 'Session is included', 'block', undefined],
  [{ showFeePill: true }, { isInSchedule: true }, "Paid sessions can't be removed", 'block', undefined],
  [{ showCapacityFullPill: true }, {}, 'Session full', 'block', 'secondary'],
  [{ showCapacityFullPill: true }, { isInSchedule: true }, 'Session full', 'caption', 'secondary'],
  [{ showLimitedSeatsPill: true }, { remainingCapacityInPercentage: '25' }, '25%', 'caption', 'secondary'],
  [{ showLimitedSeatsPill: true }, { remainingCapacityInPercentage: '26' }, '26%', 'caption', undefined],
  [{ showCompletedPill: true }, {}, 'Session ended', 'block', undefined],
])(
  'a session with %j and %j has the message "%s"',
  (enrollmentPermissions, changes, text, badge, variant) => {
    // The changes are spread last so that they replace the defaults. A full session is highlighted
    // even with the default of 80, since its flag alone is enough.
    const session = {
      enrollmentPermissions,
      isInSchedule: false,
      remainingCapacityInPercentage: '80',
      ...changes,
    };
    expect(getSessionInformationMessage(session, false, translate)).toEqual({
      label: expect.stringContaining(text),
      badge,
      variant,
    });
  },
);

// The completed flag is the only one set, and the live stream cancels it, so no message is left.
test('a session does not count as ended while its stream is live', () => {
  const enrollmentPermissions = { showCompletedPill: true };
  const session = { enrollmentPermissions, isInSchedule: true, remainingCapacityInPercentage: null };
  expect(getSessionInformationMessage(session, true, translate)).toBeUndefined();
});

// Until 08:30 the next day it is 1470 minutes: 1 day, 24 % 24 = 0 hours and 30 minutes, and the
// hours are dropped. An end before the start gives -60 and an unreadable one gives NaN, and both
// fail the check for at least 0.
test.each([
  ['2030-05-01T08:45Z', '45 minutes'],
  ['2030-05-01T10:00Z', '2 hours'],
  ['2030-05-02T08:30Z', '1 day, 30 minutes'],
  ['2030-05-01T07:00Z', undefined],
  ['soon', undefined],
])('the duration from 08:00 until %s is %s', (end, duration) => {
  expect(formatDuration('2030-05-01T08:00Z', end, translate)).toBe(duration);
});

// The span is 2 days, 0 hours and 5 minutes, so the empty part for the hours sits between two
// spaces.
test('a part that is left out of a duration leaves no double space', () => {
  const inSlovak = createTranslate('sk-SK', strings['sk-SK']?.() ?? {});
  expect(formatDuration('2030-05-01T08:00Z', '2030-05-03T08:05Z', inSlovak)).toBe('2 d 5 min');
});
