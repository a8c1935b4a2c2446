import type { DemoAttendee, SeedDocument } from '../../sandbox/events/types';
import { ada, createTestEvent } from '../../sandbox/testEvent';
import { setUpPhone } from './setUpPhone';

/** Returns Ada's document for an appointment that she is invited to. */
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
 * Sets up a phone for each test. Ada is logged in to an event with appointments, and her documents are downloaded. The
 * event takes place in India, whose offset from UTC isn't a whole number of hours.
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
