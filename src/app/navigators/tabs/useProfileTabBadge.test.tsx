import { act, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { UPDATE_USER } from '@/graphql/operations/users';
import * as jitter from '@/platform/network/withJitter';
import { useMeData } from '@/screens/me/useMeData';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { setUpPhone } from '@/testing/setUpPhone';
import type { DemoAttendee } from '../../../../sandbox/events/types';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';
import { useProfileTabBadge } from './useProfileTabBadge';

const attendee: DemoAttendee = { ...ada };
const event = createTestEvent({
  attendees: [attendee, { ...ada, id: 'Ben' }],
  connections: [{ from: 'Ben', to: ada.id, state: 'waiting', requestedDate: '2030-05-01T08:00:00.000Z' }],
});
event.documents.push({
  type: 'EventAppConfig',
  id: event.id,
  features: { ATTENDEE_CONNECTIONS: { isEnabled: true } },
});
const phone = setUpPhone(event);

afterEach(() => jest.restoreAllMocks());

/** Records the body of each request. */
function recordRequests(): string[] {
  const requests: string[] = [];
  const { fetch } = globalThis;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    const request = new Request(input, init);
    requests.push(await request.clone().text());
    return fetch(request);
  });
  return requests;
}

test.each([
  ['an invitee', false],
  ['a guest', true],
])('the login of %s requests the count of invitations only if there can be any', async (_who, isGuest) => {
  attendee.isGuest = isGuest;
  const { result } = await phone.renderHook(() => {
    useProfileTabBadge();
    useMeData({ eventId: event.id, isLoggedIn: true });
    return useUserInfo();
  });
  await waitFor(() => expect(result.current.attendeeId).toBeNull());
  const requests = recordRequests();
  await phone.logIn(attendee);
  await phone.client.mutate({
    mutation: UPDATE_USER,
    variables: { eventId: event.id, user: { attendeeId: attendee.id } },
  });

  // The profile arrives after the login.
  await waitFor(() => expect(result.current.attendeeId).toBe(attendee.id));
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.attendeeIsGuest).toBe(isGuest));
  const hasAsked = () => requests.some((text) => text.includes('getPendingAttendeeConnectionCount'));
  await waitFor(() => expect(hasAsked()).toBe(!isGuest));
});

test('invitations are counted although the service fails at first', async () => {
  attendee.isGuest = false;
  AppState.currentState = 'active';
  jest.spyOn(jitter, 'withJitter').mockReturnValue(100);
  await phone.logIn(attendee);
  await phone.context.eventDatabase.updateDocument('AttendeeLocal', ada.id, {
    id: ada.id,
    lastUpdatedTimestamp: Date.now(),
  });
  phone.sandbox.faults.set('graphql', { status: 400 });
  const requests = recordRequests();
  const { result } = await phone.renderHook(() => ({
    ...useProfileTabBadge(),
    ...useMeData({ eventId: event.id, isLoggedIn: true }).counters,
  }));
  const countAsked = () =>
    requests.filter((text) => text.includes('getPendingAttendeeConnectionCount')).length;
  await waitFor(() => expect(countAsked()).toBeGreaterThan(1));
  expect(result.current).toMatchObject({ showBadge: false, pendingConnectionCount: 0 });
  phone.sandbox.faults.restoreAll();
  await waitFor(() => expect(result.current).toMatchObject({ showBadge: true, pendingConnectionCount: 1 }));
});
