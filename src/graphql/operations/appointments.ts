import { localGql, remoteGql } from '@/services/gql';

export const APPOINTMENT_EVENT_FRAGMENT = localGql(`
  fragment AppointmentEventFields on AppointmentEvent {
    id eventId apptEventId apptEventCode apptEventType archived readOnly isDeleted status
  }
`);

export const ATTENDEE_APPOINTMENT_FRAGMENT = localGql(`
  fragment AttendeeAppointmentFields on AttendeeAppointment {
    id appointmentCode name startTime endTime attendeeAppointmentStatus locationName appointmentType
    isRequester isDeleted
  }
`);

export const GET_APPOINTMENT_EVENT = localGql(
  `
  query getAppointmentEventAppConfig($eventId: ID!) {
    event(eventId: $eventId) @client {
      appointmentEvent @client {
        ...AppointmentEventFields
      }
      appConfig @client {
        features contentVisibility
      }
    }
  }
`,
  [APPOINTMENT_EVENT_FRAGMENT],
);

export const GET_APPOINTMENT_EVENT_AND_USER_APPOINTMENTS = localGql(
  `
  query getAppointmentEventAndUserAppointments($eventId: ID!, $appointmentFilters: AppointmenetFiltersInput) {
    event(eventId: $eventId) @client {
      appointmentEvent @client {
        ...AppointmentEventFields
      }
      appConfig @client {
        features contentVisibility
      }
    }
    user(eventId: $eventId) @client {
      profile @client {
        id isGuest admissionItemId registrationTypeId
      }
      attendeeAppointments(filters: $appointmentFilters) @client {
        ...AttendeeAppointmentFields
      }
    }
  }
`,
  [APPOINTMENT_EVENT_FRAGMENT, ATTENDEE_APPOINTMENT_FRAGMENT],
);

export const UPSERT_ATTENDEE_APPOINTMENT = localGql(`
  mutation upsertAttendeeAppointment(
    $id: ID!
    $attendeeAppointment: AttendeeAppointmentInput!
    $attendeeId: ID!
  ) {
    upsertAttendeeAppointment(
      id: $id
      attendeeAppointment: $attendeeAppointment
      attendeeId: $attendeeId
    ) @client
  }
`);

export const DELETE_ATTENDEE_APPOINTMENT = localGql(`
  mutation deleteAttendeeAppointment($id: String!) {
    deleteAttendeeAppointment(id: $id) @client
  }
`);

export const ACCEPT_APPOINTMENT = remoteGql(`
  mutation acceptAppointment($id: ID!, $source: String) {
    acceptAppointment(id: $id, source: $source) {
      id start end name status appointmentStatus parentLocationDisplayName locationDisplayName
      requesters { inviteeStub }
    }
  }
`);

export const DECLINE_APPOINTMENT = remoteGql(`
  mutation declineAppointment($params: CancelDeclineApptInput!, $source: String) {
    declineAppointment(params: $params, source: $source)
  }
`);
