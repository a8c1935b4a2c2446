import {
  AppointmentError,
  type AttendeeCalendar,
  createAttendeeCalendar,
  ERROR_MESSAGES,
  getRequesters,
} from '../appointments/attendeeCalendar';
import { type Caller, type CreateResolvers, createServiceError, requireLogin } from './endpoint';

/** Lets attendees accept or decline requests for an appointment. */
export const createAppointmentResolvers: CreateResolvers = ({ documents }) => {
  function answerInvitation(
    caller: Caller,
    action: keyof Pick<AttendeeCalendar, 'accept' | 'remove'>,
    id: string,
  ) {
    const { event, attendee } = requireLogin(caller);
    try {
      return createAttendeeCalendar(documents, event, attendee.id)[action](id);
    } catch (error) {
      if (!(error instanceof AppointmentError)) throw error;
      throw createServiceError(ERROR_MESSAGES[error.resx], String(error.status), {
        errors: [{ resx: error.resx }],
      });
    }
  }

  return {
    fields: {
      acceptAppointment({ id }: { id: string }, caller) {
        const accepted = answerInvitation(caller, 'accept', id);
        return {
          id,
          start: accepted.startTime,
          end: accepted.endTime,
          name: accepted.name,
          status: 'CONFIRMED',
          appointmentStatus: 'ACTIVE',
          locationDisplayName: accepted.locationName,
          requesters: getRequesters(accepted),
        };
      },

      declineAppointment: ({ params }: { params: { id: string } }, caller) =>
        Boolean(answerInvitation(caller, 'remove', params.id)),
    },
  };
};
