/*
 * Creates the documents that belong to a single attendee: one schedule entry for each booked
 * session and, for Nora alone, appointments, a hotel booking and two flights. `createAttendees`
 * calls `personalDocuments` for each person with the id and session keys of that person. The
 * helpers put the attendee's id into the document ids or derive ids from it, which keeps documents
 * of different attendees apart. Dates are days relative to the forum's clock, so the whole trip
 * moves with the event.
 */
import type { SeedDocument } from '../types';
import type { Forum } from './forum';
import { programme, type SessionKey } from './programme';

/** Returns the documents that only this attendee receives. */
export function personalDocuments(forum: Forum, attendeeId: string, sessions: SessionKey[]): SeedDocument[] {
  const { id, clock } = forum;
  // A session key that is listed twice would give two documents with the same id.
  const documents = sessions.map((key) => scheduleEntry(forum, attendeeId, key));
  // The caller passes a derived id and not a key, so the comparison derives Nora's id in the same
  // way. Everybody else gets just the schedule entries, which is an empty list for somebody
  // without sessions.
  if (attendeeId !== id('attendee', 'nora')) return documents;
  return [
    ...documents,
    appointment(forum, attendeeId, 'ferries', {
      name: 'Night buses meet night ferries',
      startTime: clock.at(2, '15:45'),
      endTime: clock.at(2, '16:05'),
      locationName: 'Roof Terrace, table 4',
      attendeeAppointmentStatus: 'confirmed',
      isRequester: true,
    }),
    appointment(forum, attendeeId, 'kerbstones', {
      name: 'Kerbstones by post?',
      startTime: clock.at(3, '10:30'),
      endTime: clock.at(3, '10:50'),
      locationName: 'Market Hall, stand 12',
      attendeeAppointmentStatus: 'pending',
      isRequester: false,
    }),
    appointment(forum, attendeeId, 'school gates', {
      name: 'Sketching a school gate together',
      startTime: clock.at(3, '14:30'),
      endTime: clock.at(3, '15:00'),
      locationName: 'Courtyard',
      attendeeAppointmentStatus: 'pending',
      isRequester: false,
    }),
    appointment(forum, attendeeId, 'paint', {
      name: 'Which paint lasts a winter?',
      startTime: clock.at(2, '11:00'),
      endTime: clock.at(2, '11:20'),
      locationName: 'Video call',
      attendeeAppointmentStatus: 'pending_proposed',
      isRequester: true,
    }),
    appointment(forum, attendeeId, 'call home', {
      name: 'Call home',
      startTime: clock.at(2, '17:15'),
      endTime: clock.at(2, '17:30'),
      attendeeAppointmentStatus: 'confirmed',
      appointmentType: 'TIME-BLOCK',
      isRequester: true,
    }),
    ...travel(forum, attendeeId),
  ];
}

/**
 * The id joins session and attendee, because many attendees can book the same session.
 * `participant` is true just for sessions on day 1, so a session on day 2 is registered but not
 * attended.
 */
function scheduleEntry({ id, eventId, clock }: Forum, attendeeId: string, key: SessionKey): SeedDocument {
  const sessionId = id('session', key);
  return {
    type: 'AttendeeSchedule',
    id: `${sessionId}/${attendeeId}`,
    eventId,
    sessionId,
    attendeeId,
    inviteeSessionStatus: 'REGISTERED',
    participant: programme[key].day === 1,
    deleted: false,
    createdDate: clock.at(-20, '11:00'),
    lastModifiedDate: clock.at(-20, '11:00'),
  };
}

/**
 * `name` is a key for the id and the code, not the title that is shown; the title arrives as
 * `name` in `fields`. The fields are spread last so that they can replace defaults: "call home"
 * turns the type `APPOINTMENT` into `TIME-BLOCK` this way.
 */
function appointment(
  { id, eventId }: Forum,
  attendeeId: string,
  name: string,
  fields: Record<string, unknown>,
): SeedDocument {
  return {
    type: 'AttendeeAppointment',
    id: `${id('appointment', name)}/${attendeeId}`,
    eventId,
    appointmentCode: name.toUpperCase().replaceAll(' ', '-'),
    appointmentType: 'APPOINTMENT',
    inviteeStub: attendeeId,
    isDeleted: false,
    ...fields,
  };
}

/**
 * The passenger's name and the booking details are written out for Nora, so this must be called
 * for her only.
 */
function travel({ id, eventId, clock, host }: Forum, attendeeId: string): SeedDocument[] {
  // These fields are shared by the hotel and both flights. They have to be set before the first
  // call of `flight`, which reads them from this scope.
  const passenger = { eventId, InviteeStub: attendeeId, LastModifiedDate: `${clock.date(-12)}T09:00:00` };
  return [
    {
      type: 'HotelRequestDetails',
      id: id('hotel request', attendeeId),
      ...passenger,
      FirstName: 'Nora',
      LastName: 'Whitcombe',
      ConfirmationNumber: 'LH-48213',
      HotelName: 'The Lamplighter House',
      HotelAddress: '17 Gull Street',
      HotelCity: host.city,
      HotelPostalCode: host.postalCode,
      HotelPhone: '+1 555 0142',
      CheckInDate: `${clock.date(0)}T00:00:00`,
      CheckOutDate: `${clock.date(4)}T00:00:00`,
      RoomType: 'Single, garden side',
      Roommates: '',
      Smoking: 'No',
      ZURAccessible: 'No',
      Cancelled: 'No',
      PlannerMemo: 'Breakfast is served until half past ten.',
      FreeEmailAddress: 'nora@fernlight.example',
    },
    flight('out', 'LHR', host.airport, `${clock.date(0)}T08:20:00`, `${clock.date(0)}T13:45:00`, '14A'),
    flight('home', host.airport, 'LHR', `${clock.date(4)}T14:05:00`, `${clock.date(4)}T21:30:00`, '22F'),
  ];

  // As a function declaration, this is hoisted, so the return statement above can call it already.
  function flight(
    name: string,
    from: string,
    to: string,
    leaves: string,
    arrives: string,
    seat: string,
  ): SeedDocument {
    // `name` keeps the two flight ids apart, while the booking id depends on the attendee alone
    // and so ties both flights together. `name` also picks the flight number: "out" gives PT 318,
    // and anything else gives PT 319.
    return {
      type: 'AirActualDetails',
      id: id(`flight ${name}`, attendeeId),
      ...passenger,
      PassengerName: 'Nora Whitcombe',
      AirRsvnActualStub: id('booking', attendeeId),
      AirRsvnActualAirline: 'Petrel Air',
      AirRsvnActualFightNumber: name === 'out' ? 'PT 318' : 'PT 319',
      RsvnConfirmationNumber: 'Q7RW2K',
      AirRsvnActualOriginCode: from,
      AirRsvnActualDestinationCode: to,
      AirRsvnActualDepartingDateTime: leaves,
      AirRsvnActualArrivalDateTime: arrives,
      AirRsvnActualTicketClass: 'Economy',
      AirRsvnActualSeatNumber: seat,
      ModifiedDate: clock.at(-12, '09:00'),
      ActualNote: 'Seats by the window, as asked for.',
    };
  }
}
