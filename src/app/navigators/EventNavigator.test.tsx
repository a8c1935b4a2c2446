/*
 * Tests how the navigation of an event reacts to loading and to a change of user, on a simulated
 * phone with a sandboxed service. The tests set the state of the event's replication directly,
 * then check which tabs and routes are shown.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { AuthManager } from '@/account/authManager';
import { UPDATE_USER } from '@/graphql/operations/users';
import { NavigationActions } from '@/navigation/navigationActions';
import { navigationRef } from '@/navigation/navigationRef';
import { eventState } from '@/replication/eventState';
import { getEventStateMachine, removeEventStateMachine } from '@/replication/eventStateMachine';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { EventNavigator } from './EventNavigator';

const ben = { ...ada, id: 'ben', email: 'ben@example.com' };
const event = createTestEvent({ attendees: [ada, ben] });
const phone = setUpPhone(event);

test('the user can go back from a screen that a link has opened, even if the event had to load first', async () => {
  // Without a state machine from before, the event starts as not downloaded, so the tabs are
  // missing at first.
  removeEventStateMachine(event.id);
  // With initial: false, React Navigation puts the first screen of the More tab below this one.
  // Without it, going back would not lead to MoreScreen.
  const speakers = { screen: 'SpeakerListScreen', initial: false };
  await phone.renderScreen(EventNavigator, {
    route: 'EventNavigator',
    params: { screen: 'More', params: speakers },
  });
  expect(screen.queryByTestId('more-tab')).toBeNull();
  act(() => Object.assign(getEventStateMachine(event.id), { state: eventState.IDLE }).setData({}));
  await screen.findByTestId('more-tab');
  act(NavigationActions.goBack);
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('MoreScreen'));
});

test('screens of a login that the service has ended stay open for the same attendee only', async () => {
  const { environment, id: eventId } = event;
  const speakers = { screen: 'SpeakerListScreen', initial: false };
  const { logins } = phone.sandbox.world;
  // Ends ada's logins at the service and then forces a token refresh, so that the app finds out.
  // The refresh may fail because of that, so its rejection is ignored.
  const getThrownOut = () =>
    act(async () => {
      for (const login of logins.of(ada.id)) logins.end(login);
      await AuthManager.getInstance()
        .refreshToken(eventId, environment, true)
        .catch(() => undefined);
    });
  const logIn = (attendee: typeof ada) =>
    act(async () => {
      await phone.logIn(attendee);
      await phone.execute(UPDATE_USER, { eventId, user: { attendeeId: attendee.id } });
    });
  Object.assign(getEventStateMachine(eventId), { state: eventState.IDLE });
  await phone.logIn(ada);
  await phone.renderScreen(EventNavigator, {
    route: 'EventNavigator',
    params: { screen: 'More', params: speakers },
  });
  await screen.findByTestId('more-tab');

  await getThrownOut();
  await logIn(ada);
  expect(navigationRef.getCurrentRoute()?.name).toBe('SpeakerListScreen');
  await getThrownOut();
  // Another attendee must not find the screen that ada left open, so the tab has to return to its
  // first screen. For ada herself, the same steps above keep the route.
  await logIn(ben);
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('MoreScreen'));
});
