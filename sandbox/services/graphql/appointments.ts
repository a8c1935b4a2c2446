import { type Caller, type CreateArea, refuse, requireLogin } from './endpoint';

/** Answers to requests for an appointment. */
export const createAppointmentArea: CreateArea = ({ documents }) => {
  function findRequest(caller: Caller, id: string) {
    const { event, attendee } = requireLogin(caller);
    const request = documents.find(event.environment, 'AttendeeAppointment', `${id}/${attendee.id}`);
    if (request) return { event, request };
    throw refuse('The appointment is gone.', '404', {
      errors: [{ resx: 'appointments_error_appointment_not_found__resx' }],
    });
  }

  return {
    fields: {
      acceptAppointment({ id }: { id: string }, caller) {
        const { event, request } = findRequest(caller, id);
        documents.save(event, { ...request, attendeeAppointmentStatus: 'confirmed' });
        return {
          id,
          start: request.startTime,
          end: request.endTime,
          name: request.name,
          status: 'CONFIRMED',
          appointmentStatus: 'ACTIVE',
          locationDisplayName: request.locationName,
          requesters: request.isRequester ? [{ inviteeStub: request.inviteeStub }] : [],
        };
      },

      declineAppointment({ params }: { params: { id: string } }, caller) {
        const { event, request } = findRequest(caller, params.id);
        return documents.delete(event.environment, request.type, request.id);
      },
    },
  };
};
