/*
 * Serves a booth's staff to a logged-in attendee and collects the messages that attendees leave
 * for exhibitors. Both resolvers accept an exhibitor only if it belongs to the caller's event. The
 * messages gather in an array inside the closure, which the `leads` report hands out.
 */
import { publicChannel } from '../../documents';
import { type CreateResolvers, createServiceError, requireLogin } from './endpoint';

interface BoothRequest {
  id: string;
  appt?: { confirmationNumber: string };
}

interface Lead {
  exhibitorId: string;
  referenceId: string;
  notes: string;
}

/** The staff of exhibitors' booths, and the messages that attendees send to exhibitors. */
export const createExhibitorResolvers: CreateResolvers = ({ documents }) => {
  const leads: { exhibitor: unknown; from: string; message: string }[] = [];
  return {
    fields: {
      fetchExhibitor({ id, appt }: BoothRequest, caller) {
        const { event, attendee } = requireLogin(caller);
        // An unknown id yields undefined here, so a missing exhibitor and one of another event
        // both give null.
        if (documents.find(event.environment, 'Exhibitor', id)?.eventId !== event.id) return null;
        const staff = documents
          .list('ExhibitorStaff', [publicChannel(event)])
          .filter(({ exhibitorId }) => exhibitorId === id);
        const boothStaff = event.attendees
          .filter((member) => staff.some(({ attendeeId }) => attendeeId === member.id))
          .map((member) => ({ ...member, attendeeId: member.id, profileImageUrl: member.profilePicture }));
        // The client has to send the caller's own confirmation number. Without `appt`, the staff
        // is still listed, but no appointment can be requested.
        const isKnown = appt !== undefined && appt.confirmationNumber === attendee.confirmationNumber;
        return { boothStaff, canRequestAppointment: isKnown && boothStaff.length > 0 };
      },

      createInboundLead({ input }: { input: Lead }, caller) {
        const { event, attendee } = requireLogin(caller);
        const exhibitor = documents.find(event.environment, 'Exhibitor', input.exhibitorId);
        if (exhibitor?.eventId !== event.id || !exhibitor.inboundLeadsEnabled)
          throw createServiceError('The exhibitor takes no messages.', '404');
        // The badge number must be the caller's own, so nobody can leave a message in another
        // attendee's name.
        if (input.referenceId !== attendee.confirmationNumber)
          throw createServiceError('The badge is not yours.', '403');
        leads.push({
          exhibitor: exhibitor.name,
          from: `${attendee.firstName} ${attendee.lastName}`,
          message: input.notes,
        });
        return { ...input, source: 'inbound', sourceEventId: event.id };
      },
    },
    reports: { leads: () => leads },
  };
};
