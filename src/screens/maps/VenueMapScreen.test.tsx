import { screen } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { VenueMapScreen } from './VenueMapScreen';

const event = createTestEvent();
event.documents.push({ type: 'InteractiveFloorPlan', id: 'ground', name: 'Ground floor', isVisible: true });
const phone = setUpPhone(event);

test.each([
  [{ name: 'Old Mill', venueMapImageUrl: 'https://plans.test/mill.png' }, 'Open floor plan'],
  [null, 'Ground floor'],
])('floor plans are listed only if the venue has no image: %j', async (venueMap, text) => {
  await phone.context.eventDatabase.updateDocument('EventAppConfig', event.id, { venueMap });
  await phone.renderScreen(VenueMapScreen, { route: 'VenueMap' });
  expect(await screen.findByText(text)).toBeOnTheScreen();
});
