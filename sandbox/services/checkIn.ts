import { createHash } from 'node:crypto';
import { attendeeChannel } from '../documents';
import { HttpError, json, readJson, type Service } from '../service';
import type { World } from '../world';

const ALREADY_CHECKED_IN = 1015;
const WRONG_CODE = 1016;

/** Checks attendees in to a session if they enter the code that is shown in its room. */
export function createCheckInService({ documents, events, logins }: World): Service {
  return {
    name: 'check-in',
    routes: {
      'POST /tarnel/v1/events/:eventId/session/:sessionId/checkin': (request) => {
        const { attendee, event } = logins.require(request);
        const { sessionId = '' } = request.params;
        const { accessCode } = readJson<{ accessCode: string }>(request);
        if (!documents.find(event.environment, 'Session', sessionId)) throw new HttpError(404);
        if (accessCode !== checkInCode(sessionId)) throw refuse(WRONG_CODE, 'The code is wrong.');

        const id = `${sessionId}/${attendee.id}`;
        const enrolment = documents.find(event.environment, 'AttendeeSchedule', id);
        if (enrolment?.participant) throw refuse(ALREADY_CHECKED_IN, 'The attendee is already checked in.');
        // An attendee who comes without a booking takes a seat, too.
        const capacity = !enrolment && documents.find(event.environment, 'SessionCapacity', sessionId);
        if (capacity) {
          const remainingRegistrationsCount = Number(capacity.remainingRegistrationsCount) - 1;
          documents.save(event, { ...capacity, remainingRegistrationsCount });
        }
        documents.save(event, {
          channels: [attendeeChannel(event, attendee.id)],
          createdDate: new Date().toISOString(),
          ...enrolment,
          type: 'AttendeeSchedule',
          id,
          eventId: event.id,
          sessionId,
          attendeeId: attendee.id,
          inviteeSessionStatus: 'REGISTERED',
          participant: true,
          deleted: false,
        });
        return json({});
      },
    },
    reports: {
      codes: () =>
        events.map(({ summary, documents: seeds }) => ({
          event: summary.title,
          sessions: seeds
            .filter(({ type }) => type === 'Session')
            .map(({ id, name }) => ({ id, name, code: checkInCode(id) })),
        })),
    },
  };
}

/** Returns the six-digit code that is shown in a session's room. It is always the same for the same session. */
export function checkInCode(sessionId: string): string {
  const digest = createHash('sha256').update(sessionId).digest();
  return String(digest.readUInt32BE(0) % 1_000_000).padStart(6, '0');
}

function refuse(code: number, message: string): HttpError {
  return new HttpError(400, { errors: [{ code, message }] });
}
