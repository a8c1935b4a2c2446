import { waitFor } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import type { DemoAttendee } from '../../../sandbox/events/types';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { type Discussion, useEnhancedDiscussions } from './useEnhancedDiscussions';

const dates = { startDate: '2030-05-01T08:00:00.000Z', endDate: '2030-05-02T16:00:00.000Z' };
const writer: DemoAttendee = { ...ada, visibility: 'Public' };
const event = createTestEvent({ attendees: [writer] });
event.documents = event.documents.map((document) =>
  document.type === 'Event' ? { ...document, ...dates } : document,
);
const phone = setUpPhone(event, writer);

test('participants are completed from the attendee directory, and chats with their dates', async () => {
  const stranger = { attendeeId: 'gone', firstName: 'Bo' };
  const discussions: Discussion[] = [
    { type: 'TEXT', textParticipants: [{ attendeeId: writer.id }, stranger] },
    { type: 'TEXT', textParticipants: [{ attendeeId: writer.id }] },
  ];
  const { result } = await phone.renderHook(() => useEnhancedDiscussions(discussions));
  await waitFor(() => expect(result.current[0]?.textParticipants?.[0]?.firstName).toBe('Ada'));
  await waitFor(() => expect(result.current[0]?.textStatus).toBe('UPCOMING'));
  expect(result.current[0]).toMatchObject({
    textStartDate: dates.startDate,
    textEndDate: dates.endDate,
    textParticipants: [{ id: writer.id }, stranger],
  });
});
