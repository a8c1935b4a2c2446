import { AppointmentRefusal, type Diary, openDiary, REFUSALS, requestersOf } from '../appointments/diary';
import { type Caller, type CreateArea, refuse, requireLogin } from './endpoint';

/** Answers to requests for an appointment. */
export const createAppointmentArea: CreateArea = ({ documents }) => {
  function answer(caller: Caller, action: keyof Pick<Diary, 'accept' | 'remove'>, id: string) {
    const { event, attendee } = requireLogin(caller);
    try {
      return openDiary(documents, event, attendee.id)[action](id);
    } catch (error) {
      if (!(error instanceof AppointmentRefusal)) throw error;
      throw refuse(REFUSALS[error.resx], String(error.status), { errors: [{ resx: error.resx }] });
    }
  }

  return {
    fields: {
      acceptAppointment({ id }: { id: string }, caller) {
        const accepted = answer(caller, 'accept', id);
        return {
          id,
          start: accepted.startTime,
          end: accepted.endTime,
          name: accepted.name,
          status: 'CONFIRMED',
          appointmentStatus: 'ACTIVE',
          locationDisplayName: accepted.locationName,
          requesters: requestersOf(accepted),
        };
      },

      declineAppointment: ({ params }: { params: { id: string } }, caller) =>
        Boolean(answer(caller, 'remove', params.id)),
    },
  };
};
