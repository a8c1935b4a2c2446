import { waitFor } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';
import { useScheduleTabBadge } from './useScheduleTabBadge';

const event = createTestEvent();
event.documents.push({ type: 'AppointmentEvent', id: event.id, eventId: event.id, isDeleted: false });
const phone = setUpPhone(event, ada);

const invitation = {
  appointmentType: 'APPOINTMENT',
  attendeeAppointmentStatus: 'pending',
  inviteeStub: ada.id,
  isDeleted: false,
  isRequester: false,
  startTime: '2099-05-01T09:00:00.000Z',
  endTime: '2099-05-01T09:30:00.000Z',
};

test.each([
  ['accepted', { attendeeAppointmentStatus: 'accepted' }],
  ['over', { startTime: '2001-05-01T09:00:00.000Z', endTime: '2001-05-01T09:30:00.000Z' }],
])('the badge appears with an invitation, and disappears once that is %s', async (_state, change) => {
  const { eventDatabase } = phone.context;
  await eventDatabase.updateDocument('EventAppConfig', event.id, {
    features: { APPOINTMENTS: { isEnabled: true } },
  });
  const { result } = await phone.renderHook(useScheduleTabBadge);
  expect(result.current.showBadge).toBe(false);

  await eventDatabase.updateDocument('AttendeeAppointment', 'coffee', { id: 'coffee', ...invitation });
  await waitFor(() => expect(result.current.showBadge).toBe(true));
  await eventDatabase.updateDocument('AttendeeAppointment', 'coffee', change);
  await waitFor(() => expect(result.current.showBadge).toBe(false));
  // All queries share one cache entry.
  expect(JSON.stringify(phone.client.cache.extract()).match(/attendeeAppointments\(/g)).toHaveLength(1);
});
