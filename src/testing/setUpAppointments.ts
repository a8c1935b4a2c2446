import type { DemoAttendee, SeedDocument } from '../../sandbox/events/types';
import { ada, createTestEvent } from '../../sandbox/testEvent';
import { setUpPhone } from './setUpPhone';

/** Ada's document of an appointment to which somebody has invited her. */
export const testAppointment = (
  id: string,
  startTime: string,
  endTime: string,
  changes: object = {},
): SeedDocument => ({
  type: 'AttendeeAppointment',
  id: `${id}/${ada.id}`,
  name: `Appointment ${id}`,
  startTime: new Date(startTime).toISOString(),
  endTime: new Date(endTime).toISOString(),
  appointmentType: 'APPOINTMENT',
  attendeeAppointmentStatus: 'pending',
  inviteeStub: ada.id,
  isRequester: false,
  isDeleted: false,
  ...changes,
});

/**
 * Gives each test Ada's phone, with her documents, in an event that has appointments. It takes place in India,
 * half an hour off the hours of UTC.
 */
export function setUpAppointments(own: SeedDocument[], documents: SeedDocument[] = []) {
  const attendee: DemoAttendee = { ...ada, documents: own };
  const { id } = createTestEvent();
  const event = createTestEvent({
    attendees: [attendee, { id: 'ben', firstName: 'Ben', lastName: 'Okoro', email: 'ben@example.com' }],
    documents: [
      { type: 'Event', id, title: 'Café Society Meetup', zoneId: 'Asia/Kolkata' },
      { type: 'EventMobileSettings', id },
      { type: 'EventAppConfig', id, features: { APPOINTMENTS: { isEnabled: true } } },
      { type: 'AppointmentEvent', id, eventId: id, status: 'ACTIVE', readOnly: false },
      ...documents,
    ],
  });
  const phone = setUpPhone(event, attendee);
  beforeEach(async () => {
    for (const document of own)
      await phone.context.eventDatabase.saveDocument(document.type, document.id, document);
  });
  const readAppointment = (appointmentId: string) =>
    phone.context.eventDatabase.getDocument('AttendeeAppointment', `${appointmentId}/${ada.id}`);
  return { event, phone, readAppointment };
}
