import { randomUUID } from 'node:crypto';
import { attendeeChannel, type DocumentFeed } from '../../documents';
import type { DemoEvent, SeedDocument } from '../../events/types';
import { HttpError } from '../../service';

const TYPE = 'AttendeeAppointment';
export const TIME_BLOCK = 'TIME-BLOCK';

export const ERROR_MESSAGES = {
  appointments_error_appointment_not_found__resx: 'This appointment is gone.',
  appointments_error_multiple_appts_at_timeslot__resx: 'You already have an appointment at that time.',
  appointments_error_invalid_time__resx: 'Choose an end that comes after the start.',
  appointments_error_name_required__resx: 'Give it a name.',
  appointments_error_not_invited__resx: 'You have not been invited to this appointment.',
};

/** The document with which an appointment is stored for one of its participants. Each participant has their own. */
export interface AppointmentDocument extends SeedDocument {
  name: string;
  startTime: string;
  endTime: string;
  appointmentCode: string;
  appointmentType: string;
  attendeeAppointmentStatus: string;
  inviteeStub: string;
  isRequester: boolean;
  locationName?: string;
}

export type AppointmentDetails = Pick<AppointmentDocument, 'name' | 'startTime' | 'endTime' | 'locationName'>;

export class AppointmentError extends HttpError {
  constructor(readonly resx: keyof typeof ERROR_MESSAGES) {
    super(resx.includes('not_found') ? 404 : 422, { message: ERROR_MESSAGES[resx], errors: [{ resx }] });
  }
}

export const getAppointmentId = ({ id }: AppointmentDocument): string => id.split('/')[0] ?? id;

export const isOpenInvitation = ({
  attendeeAppointmentStatus: status,
  isRequester,
}: AppointmentDocument): boolean => !isRequester && ['pending', 'tentative'].includes(status);

export const getRequesters = ({ isRequester, inviteeStub }: AppointmentDocument) =>
  isRequester ? [{ inviteeStub }] : [];

/**
 * Returns functions with which an attendee reads and changes appointments. Changes also apply to the documents of the
 * other participants.
 */
export function createAttendeeCalendar(documents: DocumentFeed, event: DemoEvent, attendeeId: string) {
  const entriesOf = (...attendeeIds: string[]) =>
    documents.list(
      TYPE,
      attendeeIds.map((id) => attendeeChannel(event, id)),
    ) as AppointmentDocument[];

  const partiesOf = (id: string) =>
    entriesOf(...event.attendees.map((attendee) => attendee.id)).filter(
      (entry) => getAppointmentId(entry) === id,
    );

  function find(id: string): AppointmentDocument {
    const own = entriesOf(attendeeId).find((entry) => getAppointmentId(entry) === id);
    if (!own) throw new AppointmentError('appointments_error_appointment_not_found__resx');
    return own;
  }

  function check({ name, startTime, endTime }: AppointmentDetails, id?: string): void {
    if (!name.trim()) throw new AppointmentError('appointments_error_name_required__resx');
    if (!(Date.parse(startTime) < Date.parse(endTime)))
      throw new AppointmentError('appointments_error_invalid_time__resx');
    const isTaken = entriesOf(attendeeId).some(
      (other) =>
        getAppointmentId(other) !== id &&
        other.attendeeAppointmentStatus === 'confirmed' &&
        other.startTime < endTime &&
        startTime < other.endTime,
    );
    if (isTaken) throw new AppointmentError('appointments_error_multiple_appts_at_timeslot__resx');
  }

  function change(
    id: string,
    changesFor: (entry: AppointmentDocument) => Partial<AppointmentDocument>,
  ): AppointmentDocument {
    for (const entry of partiesOf(id)) documents.save(event, { ...entry, ...changesFor(entry) });
    return find(id);
  }

  return {
    find,
    list: () => entriesOf(attendeeId),
    partiesOf,

    /** Creates an appointment or, without a guest, a time block. */
    create(details: AppointmentDetails, guest?: { attendeeId: string } | 'exhibitor'): AppointmentDocument {
      check(details);
      const id = randomUUID();
      const invitees = typeof guest === 'object' ? [guest.attendeeId] : [];
      for (const inviteeStub of [attendeeId, ...invitees]) {
        documents.save(event, {
          ...details,
          type: TYPE,
          id: `${id}/${inviteeStub}`,
          channels: [attendeeChannel(event, inviteeStub)],
          eventId: event.id,
          appointmentCode: id.slice(0, 8).toUpperCase(),
          appointmentType: guest ? 'APPOINTMENT' : TIME_BLOCK,
          attendeeAppointmentStatus: guest ? 'pending' : 'confirmed',
          inviteeStub,
          isRequester: inviteeStub === attendeeId,
          isDeleted: false,
        });
      }
      return find(id);
    },

    update(id: string, details: AppointmentDetails): AppointmentDocument {
      find(id);
      check(details, id);
      return change(id, () => details);
    },

    /** Proposes another time, which the other participants then have to accept. */
    propose(id: string, { startTime, endTime }: AppointmentDetails): AppointmentDocument {
      check({ ...find(id), startTime, endTime }, id);
      return change(id, ({ inviteeStub }) => ({
        startTime,
        endTime,
        isRequester: inviteeStub === attendeeId,
        attendeeAppointmentStatus: inviteeStub === attendeeId ? 'pending_proposed' : 'pending',
      }));
    },

    accept(id: string): AppointmentDocument {
      const own = find(id);
      if (own.isRequester) throw new AppointmentError('appointments_error_not_invited__resx');
      check(own, id);
      return change(id, () => ({ attendeeAppointmentStatus: 'confirmed' }));
    },

    /** Declines or cancels an appointment, which deletes it for all participants. */
    remove(id: string): AppointmentDocument {
      const own = find(id);
      for (const entry of partiesOf(id)) documents.delete(event.environment, TYPE, entry.id);
      return own;
    },
  };
}

export type AttendeeCalendar = ReturnType<typeof createAttendeeCalendar>;
