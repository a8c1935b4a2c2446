/*
 * Checks the banner with and without its button for changing the zone. The first test follows a
 * change from the press, through the dialog, to the stored user document and the tracked event.
 * Both tests render inside a locale for Asia/Tokyo in which no preference has been chosen yet.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { track } from '@/account/analytics/track';
import { LocaleProvider } from '@/localization/LocaleContext';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { TimezoneBanner } from './TimezoneBanner';

jest.mock('@/account/analytics/track', () => ({ track: jest.fn() }));

const event = createTestEvent();
const eventId = event.id;
const phone = setUpPhone(event);

const showBanner = (banner: ReactNode, timezoneName?: string) =>
  phone.renderScreen(() => (
    <LocaleProvider
      canAdjustTimezone
      eventTimezone="Asia/Tokyo"
      timezonePreference="UNSET"
      longTimezoneLabel={timezoneName}
    >
      {banner}
    </LocaleProvider>
  ));

test("users can switch to their device's time zone, and keep the filters that don't depend on it", async () => {
  // Spread into both the stored filters and the expected ones, so the test fails if the change
  // drops or alters either of them.
  const lasting = { category: [{ id: 'c1', text: 'Talks' }], level: [{ id: 'Easy-ab12', text: 'Easy' }] };
  await phone.context.eventDatabase.updateDocument('UserData', eventId, {
    activeScheduleFilters: { time: ['morning'], date: ['2030-05-01'], ...lasting },
  });
  await showBanner(<TimezoneBanner />, 'Tokyo time');
  expect(screen.getByText('Viewing in Tokyo time')).toBeOnTheScreen();

  fireEvent.press(screen.getByText('Adjust'));
  expect(await screen.findByTestId('event-timezone-radio-button')).toBeChecked();
  fireEvent.press(screen.getByTestId('device-timezone-radio-button'));
  // Keeps the element, so that the second press reaches the same button even if the first has
  // begun to close the dialog.
  const button = screen.getByTestId('time-zone-adjust-button');
  fireEvent.press(button);
  fireEvent.press(button);

  // The banner doesn't wait for its query and mutation, so the database is polled until the new
  // document appears.
  await waitFor(async () =>
    expect(await phone.context.eventDatabase.getDocument('UserData', eventId)).toMatchObject({
      timezoneDisplayPreference: 'device',
      activeScheduleFilters: { time: [], date: [], ...lasting },
    }),
  );
  expect(screen.queryByText('Adjust time zone?')).toBeNull();
  // Compares the whole list of calls: two presses must yield one event.
  expect(jest.mocked(track).mock.calls).toEqual([
    [{ id: 'timezone_adjust_device_timezone', event_id: eventId }, eventId],
  ]);
});

test('without a way to adjust it, the banner still names the time zone', async () => {
  await showBanner(<TimezoneBanner disableTimezoneAdjust />);
  expect(screen.getByText('Viewing in Japan Standard Time')).toBeOnTheScreen();
  expect(screen.queryByText('Adjust')).toBeNull();
});
