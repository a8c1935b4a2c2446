/*
 * Tests the scheduler with a fake clock that starts at 09:30 UTC. Each test renders a card inside
 * the scheduler with `show`. Some then move the clock with `goTo`, and most check whether the card
 * is on the screen.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { syncServerTime } from '@/services/serverTime';
import { SectionScheduler } from './SectionScheduler';

const at = (time: string, day = '05-01') => `2030-${day}T${time}:00.000Z`;

const isShown = () => Boolean(screen.queryByText('Card'));

const show = (props: Parameters<typeof SectionScheduler>[0]) =>
  render(
    <SectionScheduler {...props}>
      <Text>Card</Text>
    </SectionScheduler>,
  );

/**
 * Advances the clock by at most a minute per `act`, so that React can render and set its next
 * timer in between. One large jump would skip those renders. If the instant has already passed,
 * nothing happens.
 */
async function goTo(instant: string) {
  while (Date.now() < Date.parse(instant)) {
    await act(() => jest.advanceTimersByTime(Math.min(Date.parse(instant) - Date.now(), 60_000)));
  }
}

beforeEach(() => jest.useFakeTimers({ now: new Date(at('09:30')) }));
afterEach(() => jest.useRealTimers());

test('shows its content during each of several unsorted ranges, even if timers fire exactly at their edges', async () => {
  await show({
    range: [
      { start: at('12:00'), end: at('13:00') },
      { start: at('10:00'), end: at('11:00') },
    ],
  });
  const seen: boolean[] = [];
  // Each time is a minute before or after an edge. The steps of a minute also land exactly on
  // 10:00, 11:00, 12:00 and 13:00, where the timers are due.
  for (const time of ['09:59', '10:01', '11:01', '12:01', '13:01']) {
    await goTo(at(time));
    seen.push(isShown());
  }
  expect(seen).toEqual([false, true, false, true, false]);
});

test('waits for a range that is months away with timeouts of at most one day', async () => {
  const setTimer = jest.spyOn(globalThis, 'setTimeout');
  await show({ range: [{ start: at('10:00', '09-01'), end: at('11:00', '09-01') }] });
  // The range is 123 days away, over 10 billion milliseconds. `setTimeout` holds at most
  // 2,147,483,647, about 24.8 days, and would fire a longer delay at once.
  expect(setTimer).toHaveBeenCalledWith(expect.any(Function), 24 * 60 * 60_000);
  setTimer.mockRestore();
});

test.each([
  ['without ranges', {}, false],
  ['with `alwaysDisplay`', { alwaysDisplay: true }, true],
  [
    'at a given time',
    { range: [{ start: at('10:00'), end: at('11:00') }], curTime: new Date(at('10:30')) },
    true,
  ],
])('shows or hides its content %s', async (_, props, expected) => {
  await show(props);
  expect(isShown()).toBe(expected);
});

test("follows the services' clock if the phone's clock is an hour slow", async () => {
  // Tells the app that it is 10:30 while the phone says 09:30, so the card is already due. When
  // the phone reaches 10:01, it is 11:01 for the services and the range is over.
  syncServerTime(new Date(at('10:30')).toUTCString(), Date.now());
  await show({ range: [{ start: at('10:00'), end: at('11:00') }] });
  expect(isShown()).toBe(true);
  await goTo(at('10:01'));
  expect(isShown()).toBe(false);
});
