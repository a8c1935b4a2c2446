import { act, waitFor } from '@testing-library/react-native';
import { UPDATE_USER } from '@/graphql/operations/users';
import { useMeData } from '@/screens/me/useMeData';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { setUpPhone } from '@/testing/setUpPhone';
import type { DemoAttendee } from '../../../../sandbox/events/types';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';
import { useProfileTabBadge } from './useProfileTabBadge';

const attendee: DemoAttendee = { ...ada };
const event = createTestEvent({ attendees: [attendee] });
event.documents.push({
  type: 'EventAppConfig',
  id: event.id,
  features: { ATTENDEE_CONNECTIONS: { isEnabled: true } },
});
const phone = setUpPhone(event);

afterEach(() => jest.restoreAllMocks());

/** What the service has been asked, as the text of each request. */
function watchQuestions(): string[] {
  const questions: string[] = [];
  const { fetch } = globalThis;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    const request = new Request(input, init);
    questions.push(await request.clone().text());
    return fetch(request);
  });
  return questions;
}

test.each([
  ['an invitee', false],
  ['a guest', true],
])('the login of %s asks for the count of invitations only if there can be any', async (_who, isGuest) => {
  attendee.isGuest = isGuest;
  const { result } = await phone.showHook(() => {
    useProfileTabBadge();
    useMeData({ eventId: event.id, isLoggedIn: true });
    return useUserInfo();
  });
  await waitFor(() => expect(result.current.attendeeId).toBeNull());
  const questions = watchQuestions();
  await phone.logIn(attendee);
  await phone.client.mutate({
    mutation: UPDATE_USER,
    variables: { eventId: event.id, user: { attendeeId: attendee.id } },
  });

  // The profile comes later than the login.
  await waitFor(() => expect(result.current.attendeeId).toBe(attendee.id));
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.attendeeIsGuest).toBe(isGuest));
  const hasAsked = () => questions.some((text) => text.includes('getPendingAttendeeConnectionCount'));
  await waitFor(() => expect(hasAsked()).toBe(!isGuest));
});
