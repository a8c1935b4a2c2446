import { ApolloProvider } from '@apollo/client/react';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { EventContext } from '@/database/eventContext';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import type { DemoAttendee } from '../../../sandbox/events/types';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { type Discussion, useEnhancedDiscussions } from './useEnhancedDiscussions';

const dates = { startDate: '2030-05-01T08:00:00.000Z', endDate: '2030-05-02T16:00:00.000Z' };
const writer: DemoAttendee = { ...ada, visibility: 'Public' };
const event = createTestEvent({ attendees: [writer] });
event.documents = event.documents.map((document) =>
  document.type === 'Event' ? { ...document, ...dates } : document,
);
let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
  await phone.logIn(writer);
});

afterAll(() => phone.switchOff());

const wrapper = ({ children }: { children: ReactNode }) => (
  <ApolloProvider client={phone.client}>
    <EventContext value={phone.context}>{children}</EventContext>
  </ApolloProvider>
);

test('participants appear as the event knows them, and the chat with its hours', async () => {
  const stranger = { attendeeId: 'gone', firstName: 'Bo' };
  const discussions: Discussion[] = [
    { type: 'TEXT', textParticipants: [{ attendeeId: writer.id }, stranger] },
    { type: 'TEXT', textParticipants: [{ attendeeId: writer.id }] },
  ];
  const { result } = renderHook(() => useEnhancedDiscussions(discussions), { wrapper });
  await waitFor(() => expect(result.current[0]?.textParticipants?.[0]?.firstName).toBe('Ada'));
  await waitFor(() => expect(result.current[0]?.textStatus).toBe('UPCOMING'));
  expect(result.current[0]).toMatchObject({
    textStartDate: dates.startDate,
    textEndDate: dates.endDate,
    textParticipants: [{ id: writer.id }, stranger],
  });
});
