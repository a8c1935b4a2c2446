import { useMemo } from 'react';
import { ATTENDEE_APPOINTMENT_STATUS } from '@/components/constants';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { localGql } from '@/services/gql';

const GET_APPOINTMENT_ANSWERS = localGql(`
  query getAppointmentAnswers($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      user @client {
        id
        attendeeAppointments @client { id attendeeAppointmentStatus }
      }
    }
  }
`);

/** Returns the ids of the appointments that the attendee has accepted, on any device. */
export function useAcceptedAppointments(): ReadonlySet<string> {
  const { eventId } = useEventContext();
  const { data, previousData } = useQuery(GET_APPOINTMENT_ANSWERS, { variables: { eventId } });
  const appointments = (data ?? previousData)?.event?.user?.attendeeAppointments;
  return useMemo(() => {
    const accepted = (appointments ?? []).filter(
      ({ attendeeAppointmentStatus: status }) =>
        status?.toLowerCase() === ATTENDEE_APPOINTMENT_STATUS.CONFIRMED,
    );
    // A document's id is that of the appointment, a slash, and the attendee's id.
    return new Set(accepted.map(({ id }) => id.replace(/\/.*/, '')));
  }, [appointments]);
}
