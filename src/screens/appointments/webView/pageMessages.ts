/*
 * Translates the JSON messages of a page into typed instructions for the app, and shapes their
 * data for storage. `parsePageMessage` decides what should happen. For the two saving effects, one
 * of the format functions then builds the document's fields, for either an appointment or a time
 * block. Nothing here stores or opens anything, so callers carry out the effect and choose the
 * moment for the success text.
 */
import { ATTENDEE_APPOINTMENT_STATUS } from '@/components/constants';
import type { TextKey } from '@/localization/textKey';
import { APPOINTMENT_TYPES, getAppointmentDocumentId } from '@/shared/appointments/appointmentConstants';
import {
  type AppointmentFields,
  isAmongRequesters,
  toStoredTime,
} from '@/shared/appointments/appointmentDocuments';

/** Data that a page sends about an appointment or a time block. */
interface PageData {
  id: string;
  name?: string;
  startTime?: string;
  endTime?: string;
  code?: string;
  isDeleted?: boolean;
  locationName?: string;
  requesters?: { inviteeStub?: string }[];
  apptConfirmationStatus?: string;
}

/**
 * Names what happens to the local document. Several operations share an effect and differ only in
 * the success text.
 */
type Effect = 'saveAppointment' | 'saveTimeBlock' | 'delete';

export type AppointmentPageMessage =
  | { is: Effect; data: PageData; successText: TextKey }
  | { is: 'joinMeeting'; detailsLink: string }
  | { is: 'addToCalendar'; url: string };

const CREATED = 'AppointmentWebView-Create-Toast-Title';
const UPDATED = 'AppointmentWebView-Update-Toast-Title';
const CANCELLED = 'AppointmentWebView-Cancelled-Toast-Title';

/**
 * The keys are `unknown` because the operation comes from parsed JSON and may have any type.
 * Unlike a plain object, a `Map` finds nothing for inherited names such as `constructor`.
 */
const CHANGES = new Map<unknown, [Effect, TextKey]>([
  ['CREATE_APPT', ['saveAppointment', CREATED]],
  ['UPDATE_APPT', ['saveAppointment', UPDATED]],
  ['ACCEPT_APPT', ['saveAppointment', 'AppointmentWebView-Accepted-Toast-Title']],
  ['PROPOSE_NEW_TIME', ['saveAppointment', 'AppointmentWebView-ProposedNewTime-Toast-Title']],
  ['DECLINE_APPT', ['delete', 'AppointmentWebView-Declined-Toast-Title']],
  ['CANCEL_APPT', ['delete', CANCELLED]],
  ['CREATE_TIME_BLOCK', ['saveTimeBlock', CREATED]],
  ['EDIT_TIME_BLOCK', ['saveTimeBlock', UPDATED]],
  ['CANCEL_TIME_BLOCK', ['delete', CANCELLED]],
]);

/**
 * Parses a message of a page. Returns `undefined` if the page reports an error, or an operation that the app doesn't
 * handle. Throws if the message is invalid.
 */
export function parsePageMessage(text: string): AppointmentPageMessage | undefined {
  const { operation, error, data } = JSON.parse(text);
  // Comes first, so an operation that failed on the platform has no effect on the phone, even if
  // its data is complete.
  if (error) return undefined;
  // A missing link becomes an empty string rather than the text "undefined".
  if (operation === 'JOIN_MEETING')
    return { is: 'joinMeeting', detailsLink: String(data?.detailsLink ?? '') };
  if (operation === 'ADD_TO_CALENDAR') return { is: 'addToCalendar', url: String(data?.url ?? '') };
  const change = CHANGES.get(operation);
  if (!change) return undefined;
  // The id becomes the first part of a document's id, before a slash. With a slash of its own, it could name another
  // document.
  if (typeof data?.id !== 'string' || !/^[^/]+$/.test(data.id))
    throw new Error(`${operation} has no valid appointment id`);
  return { is: change[0], successText: change[1], data };
}

/**
 * The document's id combines the appointment's id with the attendee's, so it identifies this
 * attendee's own copy.
 */
const getCommonFields = (data: PageData, attendeeId: string, eventId: string) => ({
  id: getAppointmentDocumentId(data.id, attendeeId),
  eventId,
  startTime: toStoredTime(data.startTime),
  endTime: toStoredTime(data.endTime),
  name: data.name,
  isDeleted: data.isDeleted ?? false,
});

/**
 * Whether the attendee is a requester follows from the page's list. The status is stored in lower
 * case, for example `PENDING` as `pending`, and stays undefined if the page sends none.
 */
export const formatAppointmentWebViewPayload = (
  data: PageData,
  attendeeId: string,
  eventId: string,
): AppointmentFields => ({
  ...getCommonFields(data, attendeeId, eventId),
  appointmentCode: data.code,
  locationName: data.locationName,
  isRequester: isAmongRequesters(data.requesters, attendeeId),
  appointmentType: APPOINTMENT_TYPES.APPOINTMENT,
  attendeeAppointmentStatus: data.apptConfirmationStatus?.toLowerCase(),
});

/**
 * A time block belongs to the attendee alone, so the requester and the status are fixed instead of
 * read from the data. With `isRequester` true, `filterAppointments` leaves it out of the open
 * requests, yet it still counts as a conflict there.
 */
export const formatPersonalTimeWebViewPayload = (
  data: PageData,
  attendeeId: string,
  eventId: string,
): AppointmentFields => ({
  ...getCommonFields(data, attendeeId, eventId),
  isRequester: true,
  appointmentType: APPOINTMENT_TYPES.TIME_BLOCK,
  attendeeAppointmentStatus: ATTENDEE_APPOINTMENT_STATUS.CONFIRMED,
});
