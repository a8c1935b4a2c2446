/*
 * Checks that the menu gains its travel entry when a booking is written to the event's database
 * while the screen is already open.
 */
import { screen } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { MeScreen } from './MeScreen';

const event = createTestEvent({ attendees: [ada] });
const phone = setUpPhone(event);

test('travel details that arrive after the login appear in the menu', async () => {
  const { eventDatabase } = phone.context;
  await phone.logIn(ada);
  await eventDatabase.updateDocument('EventAppConfig', event.id, {
    features: { TRAVEL_HOTEL_ENABLED: { isEnabled: true } },
  });
  await phone.renderScreen(MeScreen, { route: 'MeScreen' });
  // Settings is in every menu, so finding it proves that the menu has rendered before the absence
  // of the travel entry is checked.
  await screen.findByText('Settings');
  expect(screen.queryByText('Travel Details')).toBeNull();

  await eventDatabase.updateDocument('HotelRequestDetails', 'stay', { id: 'stay', Cancelled: 'No' });
  await screen.findByText('Travel Details');
});
