/*
 * Lets attendees add and drop sessions in a single request, keeping their schedule and the free
 * seats in step. `describeSwap` collects what the rules need from the documents, `validateSwap`
 * judges it, and `applySwap` writes only if there are no objections. These steps run without
 * awaiting anything, so no other request can take a seat between the check and the change. Control
 * actions can alter the free seats or put a hold on an attendee, and a report lists the applied
 * swaps.
 */
import { attendeeChannel } from '../../documents';
import type { DemoEvent } from '../../events/types';
import type { Login } from '../../logins';
import { HttpError } from '../../service';
import { type CreateResolvers, createServiceError, requireLogin } from './endpoint';
import {
  type BookableSession,
  createValidationError,
  type Swap,
  type ValidationError,
  validateSwap,
} from './enrollmentValidation';

/**
 * A list that is missing or null counts as empty.
 */
interface SessionSwapInput {
  sessionRegistrationId?: string[] | null;
  sessionCancellationId?: string[] | null;
}

/** Error codes that keep an attendee from adding any session, by the reason on the control page. */
const HOLDS: Record<string, string> = {
  barred: 'SESSION_BLACKLISTED',
  warned: 'SESSION_GREYLISTED',
  busy: 'REGMOD_CHECKED_OUT_DEQUEUE_IN_PROCESS',
};

const refuseSwap = (details: ValidationError[]) =>
  createServiceError('The registration was refused.', '422', { error: { details } });

/** Changes the attendees' schedules, and counts the free seats. Each request is applied as a whole or not at all. */
export const createEnrollmentResolvers: CreateResolvers = ({ documents, events }) => {
  /** Error codes by attendee id. */
  const holds = new Map<string, string | undefined>();
  // Only applied swaps are recorded, in the order in which they happened; refused ones leave no
  // trace.
  const swaps: { attendeeId: string; added: string[]; removed: string[] }[] = [];

  // Joins a session with its separate capacity document. Without a numeric count there,
  // `seatsLeft` stays undefined, which the validation takes as unlimited.
  function findSession({ environment }: DemoEvent, id: string): BookableSession | undefined {
    const session = documents.find(environment, 'Session', id);
    const seats = documents.find(environment, 'SessionCapacity', id)?.remainingRegistrationsCount;
    return session && { ...session, seatsLeft: typeof seats === 'number' ? seats : undefined };
  }

  function describeSwap({ event, attendee }: Login, input: SessionSwapInput): Swap {
    // The set drops repeated ids, so a session named twice takes one seat. One unknown id refuses
    // the whole request, before anything is changed.
    const findAll = (ids?: string[] | null) =>
      [...new Set(ids)].map((id) => {
        const session = findSession(event, id);
        if (!session) throw refuseSwap([createValidationError('PRODUCT_NOT_AVAILABLE')]);
        return session;
      });
    const admission = documents.find(event.environment, 'AdmissionItem', attendee.admissionItem?.id ?? '');
    const path = documents.find(event.environment, 'RegistrationPath', attendee.registrationPath?.id ?? '');
    const admitted = admission?.associatedOptionalSessions;
    // `held` leaves out sessions that are included for everyone registered, so these neither count
    // towards the limits nor cause overlaps. Modification is forbidden only by an explicit false
    // on the registration path; without a path, it is allowed.
    return {
      added: findAll(input.sessionRegistrationId),
      removed: findAll(input.sessionCancellationId),
      held: documents
        .list('AttendeeSchedule', [attendeeChannel(event, attendee.id)])
        .filter(({ inviteeSessionStatus }) => inviteeSessionStatus === 'REGISTERED')
        .flatMap(({ sessionId }) => findSession(event, String(sessionId)) ?? [])
        .filter(({ isIncluded }) => !isIncluded),
      rules: event.enrollmentRules ?? {},
      registrationTypeId: attendee.registrationType?.id,
      admittedIds: Array.isArray(admitted) ? admitted : [],
      mayModify: path?.allowRegistrationModification !== false,
    };
  }

  // Never creates a capacity document, so a session without one stays unlimited, whatever number
  // the caller has computed.
  function setSeatsLeft(event: DemoEvent, sessionId: string, seats: number): void {
    const capacity = documents.find(event.environment, 'SessionCapacity', sessionId);
    if (capacity) documents.save(event, { ...capacity, remainingRegistrationsCount: seats });
  }

  // Expects a swap that has passed validation. The seat counts are those that `describeSwap` read.
  function applySwap({ event, attendee }: Login, { added, removed }: Swap): void {
    for (const { id, seatsLeft = 0 } of removed) {
      // The validation lets attendees remove sessions that they don't hold, so the seat is given
      // back only if an entry was deleted. The id must have the same form as the one saved below.
      const wasHeld = documents.delete(event.environment, 'AttendeeSchedule', `${id}/${attendee.id}`);
      if (wasHeld) setSeatsLeft(event, id, seatsLeft + 1);
    }
    for (const { id, seatsLeft = 0 } of added) {
      documents.save(event, {
        type: 'AttendeeSchedule',
        id: `${id}/${attendee.id}`,
        channels: [attendeeChannel(event, attendee.id)],
        eventId: event.id,
        sessionId: id,
        attendeeId: attendee.id,
        inviteeSessionStatus: 'REGISTERED',
        participant: false,
        deleted: false,
        createdDate: new Date().toISOString(),
      });
      // With 3 seats left, 2 remain. For a session without a capacity document, the default of 0
      // gives -1, which `setSeatsLeft` discards.
      setSeatsLeft(event, id, seatsLeft - 1);
    }
    swaps.push({
      attendeeId: attendee.id,
      added: added.map(({ id }) => id),
      removed: removed.map(({ id }) => id),
    });
  }

  return {
    fields: {
      sessionSwap({ sessionSwapInput }: { sessionSwapInput: SessionSwapInput }, caller) {
        const login = requireLogin(caller);
        const swap = describeSwap(login, sessionSwapInput);
        // A hold only matters when sessions are added, so the attendee can still drop some. If it
        // applies, its error replaces the usual validation.
        const hold = swap.added.length > 0 && holds.get(login.attendee.id);
        const objections = hold ? [createValidationError(hold)] : validateSwap(swap);
        if (objections.length > 0) throw refuseSwap(objections);
        applySwap(login, swap);
        return true;
      },
    },
    actions: {
      seats: {
        label: 'Let other people take or give up seats',
        fields: { sessionId: 'the id of a session with seats', seatsLeft: '0' },
        run({ sessionId, seatsLeft }) {
          const id = String(sessionId);
          const event = events.find((candidate) =>
            candidate.documents.some((document) => document.type === 'SessionCapacity' && document.id === id),
          );
          if (!event) throw new HttpError(404, { message: 'There is no such session with seats.' });
          // Input that isn't a number counts as 0, so the session becomes full.
          setSeatsLeft(event, id, Number(seatsLeft) || 0);
          return { changed: true };
        },
      },
      hold: {
        label: 'Keep an attendee from adding sessions',
        fields: { attendeeId: 'the id of an attendee', reason: 'barred, warned, busy or none' },
        run({ attendeeId, reason }) {
          // "none" isn't among the reasons, so undefined is stored, and that lifts the hold.
          holds.set(String(attendeeId), HOLDS[String(reason)]);
          return { changed: true };
        },
      },
    },
    reports: { 'schedule-changes': () => swaps },
  };
};
