/*
 * Checks the list of further pages against a test event: pages open on a press, the login card
 * goes away after the login, and a page can be hidden while the screen is open.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationActions } from '@/navigation/navigationActions';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { MoreScreen } from './MoreScreen';

const event = createTestEvent();
// Added before `setUpPhone` receives the event, so that the features belong to the test data from
// the start.
event.documents.push({
  type: 'EventFeatures',
  id: event.id,
  planning: { speakers: true },
  onsite: { leadRetrieval: true },
});
const phone = setUpPhone(event);

test('pages are listed and can be opened, and the login card is shown until the user has logged in', async () => {
  // The empty mock records the call without navigating anywhere.
  const openSpeakers = jest.spyOn(NavigationActions, 'openSpeakers').mockImplementation();
  await phone.renderScreen(MoreScreen, { route: 'MoreScreen' });
  fireEvent.press(await screen.findByText('Speakers'));
  expect(openSpeakers).toHaveBeenCalledWith(event.id);

  expect(screen.getByTestId('login-card')).toBeOnTheScreen();
  await phone.logIn(ada);
  // The app's login updates the cache, but the test's `logIn` doesn't.
  await phone.client.refetchQueries({ include: ['getAuthStatusIsLoggedIn'] });
  await waitFor(() => expect(screen.queryByTestId('login-card')).not.toBeOnTheScreen());
});

test('a page disappears as soon as the organiser hides it, while the others stay', async () => {
  await phone.renderScreen(MoreScreen, { route: 'MoreScreen' });
  await screen.findByText('Speakers');
  const contentVisibility = { speakers: { registrationTypeIds: ['staff'] } };
  await phone.context.eventDatabase.updateDocument('EventAppConfig', event.id, { contentVisibility });
  // Both checks share one `waitFor`, so they must hold at the same moment. A list that is merely
  // empty while it reloads doesn't satisfy them.
  await waitFor(() => {
    expect(screen.getByText('Exhibitors')).toBeOnTheScreen();
    expect(screen.queryByText('Speakers')).not.toBeOnTheScreen();
  });
});
