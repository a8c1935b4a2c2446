import { removeDateTimeOverride, setDateTimeOverride } from '@/services/dates';
import { getTextStatus, type TextStatus, type TimeFrame } from './textStatus';

const event: TimeFrame = { startDate: '2030-05-01T08:00:00.000Z', endDate: '2030-05-02T16:00:00.000Z' };
const own: TimeFrame = { startDate: '2030-05-01T12:00:00.000Z', endDate: '2030-05-01T13:00:00.000Z' };

afterEach(removeDateTimeOverride);

test('the status from the service applies unless the date is overridden', () => {
  expect(getTextStatus('ACTIVE', 'TEXT', event, own)).toBe('ACTIVE');
  setDateTimeOverride(new Date('2030-05-03T00:00:00.000Z'));
  expect(getTextStatus('ACTIVE', 'TEXT', event, own)).toBe('OVER');
});

test.each<[string, string, TimeFrame, TimeFrame, TextStatus | null]>([
  ['2030-05-01T11:59:59.999Z', 'TEXT', event, own, 'UPCOMING'],
  ['2030-05-01T12:00:00.000Z', 'TEXT', event, own, 'ACTIVE'],
  ['2030-05-01T13:00:00.000Z', 'VIDEO_AND_TEXT', event, own, 'ACTIVE'],
  ['2030-05-01T11:00:00.000Z', 'TEXT', event, {}, 'ACTIVE'],
  ['2030-05-01T12:00:00.000Z', 'VIDEO', event, own, null],
  ['2030-05-01T12:00:00.000Z', 'TEXT', {}, own, null],
])(
  "at %s, the status of a %s discussion follows from its dates and the event's",
  (now, type, eventFrame, ownFrame, status) => {
    setDateTimeOverride(new Date(now));
    expect(getTextStatus(null, type, eventFrame, ownFrame)).toBe(status);
  },
);
