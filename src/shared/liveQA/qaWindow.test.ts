/*
 * Checks which start time `checkCustomTimeFrameInLiveQASession` chooses and how it writes it, with
 * an event in Berlin and a reader in New York.
 */
import { checkCustomTimeFrameInLiveQASession } from './qaWindow';

const session = {
  id: 'panel',
  name: 'Panel',
  startTime: '2024-05-01T12:00:00.000Z',
  endTime: '2024-05-01T13:00:00.000Z',
};

// In May, Berlin is two hours ahead of UTC and New York four behind. So 09:00 without an offset is
// 07:00 UTC and is written as 03:00-04:00.
test.each([
  ["the venue's clocks", true, '2024-05-01 09:00:00', '2024-05-01T03:00:00-04:00'],
  ['an instant', true, '2024-05-01T09:00:00Z', '2024-05-01T05:00:00-04:00'],
  ['an offset', true, '2024-05-01T09:00:00+05:30', '2024-04-30T23:30:00-04:00'],
  ['the session, when the custom time is off', false, '2024-05-01T09:00:00Z', '2024-05-01T08:00:00-04:00'],
  ['the session, when the custom time is none', true, 'soon', '2024-05-01T08:00:00-04:00'],
])(
  'the time for questions starts according to %s',
  (_, qaCustomTimeFrameEnabled, qaStartDateTime, startTime) => {
    // The end is valid in each row, so `soon` alone makes the custom time fall back to the
    // session's.
    const settings = {
      eventId: 'event',
      sessionId: 'panel',
      qaEnabled: true,
      autoModerationEnabled: false,
      qaCustomTimeFrameEnabled,
      qaStartDateTime,
      qaEndDateTime: '2024-05-01T18:00:00',
    };
    expect(
      checkCustomTimeFrameInLiveQASession(session, settings, 'Europe/Berlin', 'America/New_York'),
    ).toMatchObject({ startTime });
  },
);
