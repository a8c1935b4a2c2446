import { ApolloProvider } from '@apollo/client/react';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { EventContext } from '@/database/eventContext';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { ada, createTestEvent } from '../../sandbox/testEvent';
import { usePlexaConfig } from './usePlexaConfig';
import { useUserInfo } from './useUserInfo';

const event = createTestEvent();
let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
});

afterAll(() => phone.switchOff());

const wrapper = ({ children }: { children: ReactNode }) => (
  <ApolloProvider client={phone.client}>
    <EventContext value={phone.context}>{children}</EventContext>
  </ApolloProvider>
);

test('knows who uses the event, and what the web product allows to attendees', async () => {
  const nobody = renderHook(() => ({ user: useUserInfo(), web: usePlexaConfig(event.id) }), { wrapper });
  await waitFor(() => expect(nobody.result.current.user.attendeeId).toBeNull());
  expect(nobody.result.current.user.profile).toEqual({});
  expect(nobody.result.current.web).toEqual({ isPlexaWebEnabled: false });
  nobody.unmount();

  await phone.logIn(ada);
  await phone.client.clearStore();
  const attendee = renderHook(() => ({ user: useUserInfo(), web: usePlexaConfig(event.id) }), { wrapper });
  await waitFor(() => expect(attendee.result.current.web.isPlexaWebEnabled).toBe(true));
  await waitFor(() => expect(attendee.result.current.user).toMatchObject({ attendeeId: ada.id }));
  expect(attendee.result.current.user).toMatchObject({
    attendeeIsGuest: false,
    profile: { firstName: 'Ada' },
  });
});
