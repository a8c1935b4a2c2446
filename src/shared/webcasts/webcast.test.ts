import { getSessionStatus, hasSessionEnded } from './sessionStatus';
import {
  determineVendor,
  isStreaming,
  simulatedLiveSessionStreamStatus,
  type WebcastStatus,
} from './webcast';

const at = (time: string) => `2030-05-01T${time}Z`;

test.each([
  ['08:59:59', 'MORE_THAN_ONE_HOUR_BEFORE'],
  ['09:00:00', 'MORE_THAN_FIVE_MIN_BEFORE'],
  ['09:55:00', 'LESS_THAN_FIVE_MIN_BEFORE'],
  ['10:00:00', 'DURING'],
  ['11:00:00', 'AFTER'],
])('at %s a session from ten to eleven is %s', (now, status) => {
  expect(getSessionStatus(at(now), at('10:00:00'), new Date(at('11:00:00')))).toBe(status);
});

test('a session without valid times is over', () => {
  expect(getSessionStatus(new Date(), null, 'soon')).toBe('AFTER');
});

test('a session counts as ended within its last two minutes', () => {
  expect(hasSessionEnded(at('10:58:00.000'), at('11:00:00'))).toBe(false);
  expect(hasSessionEnded(at('10:58:00.001'), at('11:00:00'))).toBe(true);
});

test.each([
  ['Zozira Video Player', 'Amazon IVS', 'Amazon IVS'],
  ['Zozira Video Player', 'Another', 'Zozira Video Player'],
  ['Amazon IVS', 'Zozira VOD', 'Amazon IVS'],
])('the vendor of %s served by %s is %s', (playerType, playerTypeProvider, vendor) => {
  expect(determineVendor({ playerType, player: { playerTypeProvider } })).toBe(vendor);
});

test.each<[Partial<WebcastStatus>, boolean]>([
  [{}, true],
  [{ sessionStatus: 'MORE_THAN_FIVE_MIN_BEFORE' }, false],
  [{ sessionStatus: 'MORE_THAN_FIVE_MIN_BEFORE', format: 'Pre_recorded' }, true],
  [{ playerType: 'Another' }, false],
  [{ player: { stream: { status: 'Finished' } } }, false],
])('a running live stream with %j is streaming: %s', (change, expected) => {
  const onAir = { format: 'Live', playerType: 'Amazon IVS', player: { stream: { status: 'Processing' } } };
  expect(isStreaming({ sessionId: 'opening', sessionStatus: 'DURING', ...onAir, ...change })).toBe(expected);
});

test.each([
  ['08:49:00', 'Pre_recorded', 'Disconnected'],
  ['09:45:00', 'Pre_recorded', 'Standby'],
  ['10:00:00', 'Pre_recorded', 'Processing'],
  ['10:20:00', 'Pre_recorded', 'Disconnected'],
  ['10:00:00', 'Live', 'Error'],
])('at %s a %s webcast simulated from 09:50 to 10:20 is %s', (now, format, status) => {
  jest.useFakeTimers({ now: new Date(at(now)) });
  const webcast = { format, playerType: 'Zozira VOD', player: { duration: 1_800_000, simuliveOffset: 600 } };
  expect(simulatedLiveSessionStreamStatus(webcast, at('10:00:00'))).toBe(status);
  jest.useRealTimers();
});
