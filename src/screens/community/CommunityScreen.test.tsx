import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import * as pauses from '@/platform/network/withJitter';
import { wait } from '@/services/wait';
import { removeInvitation } from '@/shared/connections/connectionCache';
import { holdResponse } from '@/testing/holdResponse';
import { pressWithTouch } from '@/testing/pressWithTouch';
import { setUpPhone } from '@/testing/setUpPhone';
import type { DemoAttendee } from '../../../sandbox/events/types';
import { contactIdOf } from '../../../sandbox/services/graphql/profiles';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { CommunityScreen } from './CommunityScreen';
import { AttendeeRecommendationsListScreen } from './recommendations/AttendeeRecommendationsListScreen';

const likeMinded = { visibility: 'Public', answers: { drink: ['Coffee'] } } satisfies Partial<DemoAttendee>;
const person = (id: string) => ({
  ...likeMinded,
  id,
  firstName: id,
  lastName: 'Okoro',
  email: `${id}@example.com`,
});
const user = { ...ada, ...likeMinded };
const cleo = person('Cleo');

const event = createTestEvent({ attendees: [user, person('Ben'), cleo] });
const features = Object.fromEntries(
  ['ATTENDEE_LIST', 'MATCHMAKING', 'ATTENDEE_CONNECTIONS'].map((name) => [name, { isEnabled: true }]),
);
event.documents = event.documents.map((document) =>
  document.type === 'EventAppConfig' ? { ...document, features } : document,
);

describe('before the login', () => {
  const phone = setUpPhone(event);

  test('the page asks the user to log in', async () => {
    await phone.renderScreen(CommunityScreen, { route: 'Community' });
    expect(await screen.findByTestId('Locked-Community-Block-login-Button')).toBeOnTheScreen();
  });
});

describe('after the login', () => {
  const phone = setUpPhone(event, user);
  const show = () => phone.renderScreen(CommunityScreen, { route: 'Community' });
  beforeEach(() => {
    event.connections = [];
  });

  test('a dismissed recommendation disappears only once the service has accepted that', async () => {
    await show();
    const dismiss = await screen.findByTestId('recommendation-card-dismiss-Ben');
    phone.sandbox.faults.set('graphql', { status: 400 });
    fireEvent.press(dismiss);
    await screen.findByText("Couldn't remove card");

    phone.sandbox.faults.restoreAll();
    fireEvent.press(dismiss);
    await waitFor(() => expect(screen.queryAllByText('Ben Okoro').length).toBe(0));
    expect(screen.getByText('Cleo Okoro')).toBeOnTheScreen();
  });

  test('after an invitation, the card of the recommended attendee leads to their profile', async () => {
    await show();
    fireEvent.press(await screen.findByTestId('recommendation-card-connect-Ben'));
    await screen.findByText('Invitation to connect sent!');
    await screen.findByTestId('recommendation-card-profile-Ben');
  });

  test('a response that was requested before a dismissal or an invitation does not undo it', async () => {
    await show();
    await screen.findByTestId('recommendation-card-dismiss-Ben');
    const answer = holdResponse('getAttendeeRecommendations');
    act(() => void phone.client.refetchQueries({ include: ['GET_ATTENDEE_RECOMMENDATIONS'] }));
    await answer.isHeld();
    fireEvent.press(screen.getByTestId('recommendation-card-dismiss-Ben'));
    fireEvent.press(screen.getByTestId('recommendation-card-connect-Cleo'));
    await screen.findByTestId('recommendation-card-profile-Cleo');
    await waitFor(() => expect(screen.queryByText('Ben Okoro')).toBeNull());
    await answer.deliver();
    await act(() => phone.client.refetchQueries({ include: [] }));
    expect(screen.queryByText('Ben Okoro')).toBeNull();
    expect(screen.getByTestId('recommendation-card-profile-Cleo')).toBeOnTheScreen();
  });

  function receiveInvitations() {
    const requestedDate = '2030-05-01T08:00:00.000Z';
    event.connections = ['Ben', 'Cleo'].map((from) => ({
      from,
      to: ada.id,
      state: 'waiting',
      requestedDate,
    }));
  }

  test('the card of an accepted invitation stays for a moment, but not one that was answered on another device', async () => {
    receiveInvitations();
    await show();
    await screen.findByText('People want to connect with you');
    act(() => removeInvitation(phone.client.cache, contactIdOf(cleo)));
    await waitFor(() => expect(screen.getAllByText('Accept').length).toBe(1));

    fireEvent.press(screen.getByText('Accept'));
    await screen.findByText('You are connected!');
    expect(screen.getByText('Accept')).toBeDisabled();
  });

  test('an answer to an invitation whose card has just moved is ignored', async () => {
    receiveInvitations();
    await show();
    await screen.findByText('People want to connect with you');
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
    act(() => removeInvitation(phone.client.cache, contactIdOf(person('Ben'))));
    await waitFor(() => expect(screen.getAllByText('Ignore').length).toBe(1));
    pressWithTouch(screen.getByText('Ignore'));
    clock.mockRestore();
    await act(() => wait(500));
    expect(screen.getByText('Ignore')).toBeOnTheScreen();
  });

  test.each([
    ['returns an error', { status: 400 }],
    ['does not respond', { delay: 600_000 }],
  ])(
    "the page opens even if the service %s, and doesn't say that there are no connections",
    async (_how, fault) => {
      await phone.context.eventDatabase.updateDocument('AttendeeLocal', ada.id, {
        id: ada.id,
        lastUpdatedTimestamp: Date.now(),
      });
      phone.sandbox.faults.set('graphql', fault);
      await show();
      await screen.findByText('View attendees');
      expect(screen.queryByText('Find someone')).toBeNull();
    },
  );

  test('no block appears or moves when the service recovers', async () => {
    AppState.currentState = 'active';
    const pause = jest.spyOn(pauses, 'withJitter').mockReturnValue(100);
    phone.sandbox.faults.set('graphql', { status: 400 });
    await show();
    await screen.findByText('View attendees');
    phone.sandbox.faults.restoreAll();
    await act(() => wait(1000));
    expect(screen.queryByText('Find someone')).toBeNull();
    expect(screen.queryByText('Ben Okoro')).toBeNull();
    pause.mockRestore();
  });

  test('all recommended attendees are listed', async () => {
    await phone.renderScreen(AttendeeRecommendationsListScreen, { route: 'AttendeeRecommendationsList' });
    expect(await screen.findByText('Cleo Okoro')).toBeOnTheScreen();
  });
});
