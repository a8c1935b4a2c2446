/*
 * Decides whether a requested change to a schedule is allowed, without changing anything itself.
 * `validateSwap` works out which sessions would be kept, passes them with the swap to a list of
 * rules, and returns the errors of the first rule that objects. The rules cover permission, single
 * sessions, groups, overlaps and the total count. An empty result means that the swap may be
 * applied.
 */
import type { EnrollmentRules } from '../../events/types';

/**
 * Missing values have a meaning: a session without `displayOnAgenda` counts as shown, and one
 * without registration types is open to every type. If both flags for being open are missing, it
 * is closed.
 */
export interface BookableSession {
  id: string;
  startTime?: string;
  endTime?: string;
  isIncluded?: boolean;
  hasFees?: boolean;
  displayOnAgenda?: boolean;
  isOpenForPlexa?: boolean;
  isOpenForRegistration?: boolean;
  associatedRegistrationTypes?: string[];
  /** Undefined if the number of seats is unlimited. */
  seatsLeft?: number;
}

/** An attendee's request to change their schedule, with all data that the rules need. */
export interface Swap {
  added: BookableSession[];
  removed: BookableSession[];
  /** The sessions that the attendee had chosen before the request. */
  held: BookableSession[];
  rules: EnrollmentRules;
  registrationTypeId?: string;
  /** The ids of the sessions that the attendee's admission item includes. */
  admittedIds: string[];
  mayModify: boolean;
}

export interface ValidationError {
  code: string;
  tokens: Record<string, string>;
}

export const createValidationError = (code: string, tokens = {}): ValidationError => ({
  code: `REGAPI.${code}`,
  tokens,
});

const isAmong = (sessions: BookableSession[], id: string) => sessions.some((session) => session.id === id);

/** Returns the errors of the first rule that is broken. The rules check the schedule as it would be after the swap. */
export function validateSwap(swap: Swap): ValidationError[] {
  const kept = swap.held.filter(({ id }) => !isAmong(swap.removed, id));
  // The order decides which errors the attendee sees. All rules run before the first objection is
  // picked, so later ones must also cope with swaps that an earlier one refuses.
  const rules = [checkModification, checkEachSession, checkGroups, checkOverlaps, checkCount];
  return rules.map((rule) => rule(swap, kept)).find((objections) => objections.length > 0) ?? [];
}

function checkModification({ mayModify }: Swap): ValidationError[] {
  const warningMessage = 'Your schedule was arranged by the organiser, who will gladly change it for you.';
  return mayModify ? [] : [createValidationError('SESSIONS_REGISTRATION_RULE_FAILED', { warningMessage })];
}

/**
 * Gives at most one error per session, but covers all sessions of the request, so several can be
 * reported together.
 */
function checkEachSession(swap: Swap): ValidationError[] {
  return [
    ...swap.added.map((session) => whyNotAdd(session, swap)),
    ...swap.removed.map((session) => whyNotRemove(session, swap)),
  ].flatMap((code) => (code ? createValidationError(code) : []));
}

function whyNotAdd(session: BookableSession, { held, admittedIds, registrationTypeId = '' }: Swap) {
  // An unlimited session gets 1 as its number of seats, which is enough to pass the last check.
  const { id, associatedRegistrationTypes: types = [], seatsLeft = 1, endTime = '' } = session;
  if (session.isIncluded || admittedIds.includes(id) || isAmong(held, id))
    return 'SESSION_ALREADY_REGISTERED';
  if (session.displayOnAgenda === false) return 'SESSION_NOT_PRESENT_IN_AGENDA';
  if (types.length > 0 && !types.includes(registrationTypeId)) return 'PRODUCT_NOT_AVAILABLE';
  // `isOpenForPlexa` wins whenever it is set, even if it is false; the general flag only fills in
  // for it.
  const isOpen = session.isOpenForPlexa ?? session.isOpenForRegistration;
  if (!isOpen || Date.parse(endTime) < Date.now()) return 'SESSION_NOT_OPEN_FOR_REGISTRATION';
  if (session.hasFees) return 'SESSION_REQUIRES_PAYMENT';
  return seatsLeft > 0 ? undefined : 'CAPACITY_UNAVAILABLE';
}

/**
 * Doesn't ask whether the attendee holds the session, so removing one that isn't held raises no
 * objection here.
 */
function whyNotRemove({ id, isIncluded, hasFees }: BookableSession, { admittedIds }: Swap) {
  if (isIncluded) return 'INCLUDED_SESSION_CANT_BE_REMOVED';
  if (admittedIds.includes(id)) return 'ASSOCIATED_SESSION_ACTION_INVALID';
  return hasFees ? 'SESSION_REQUIRES_PAYMENT' : undefined;
}

function checkGroups({ added, removed, rules }: Swap, kept: BookableSession[]): ValidationError[] {
  return (rules.groups ?? []).flatMap(({ sessionIds, isRequired, isClosed }) => {
    const inGroup = (sessions: BookableSession[]) => sessions.filter(({ id }) => sessionIds.includes(id));
    const [wanted] = inGroup(added);
    const [givenUp] = inGroup(removed);
    // Looks at the schedule after the swap. If A is kept and B of the same group is added, both
    // are found and the swap is refused. If A is removed in the same request, B is the only one
    // left and passes.
    const [first, second] = inGroup([...kept, ...added]);
    // A closed group takes no additions, but sessions can still be given up.
    if (wanted && isClosed) return createValidationError('SESSION_GROUP_CLOSED');
    if (wanted && first && second) {
      const tokens = { 'sessionId 1': first.id, 'sessionId 2': wanted.id };
      return createValidationError('SESSION_GROUP_SELECTION_EXCEEDS_ONE', tokens);
    }
    // Giving up a session of a required group is fine as long as another one remains or is added.
    // Attendees who never chose one aren't forced to by an unrelated swap.
    if (!isRequired || !givenUp || first) return [];
    const tokens = { sessionId: givenUp.id, sessionsInGroup: `[${sessionIds.join(', ')}]` };
    return createValidationError('SESSION_GROUP_SESSION_MISSING', tokens);
  });
}

/**
 * Both comparisons are strict, so sessions may follow each other directly: 9 to 10 and 10 to 11
 * don't overlap, since 10 isn't before 10.
 */
const overlap = (one: BookableSession, other: BookableSession) =>
  Date.parse(one.startTime ?? '') < Date.parse(other.endTime ?? '') &&
  Date.parse(other.startTime ?? '') < Date.parse(one.endTime ?? '');

/**
 * Compares each added session with the kept ones and with those added before it, so no pair is
 * reported twice. Overlaps among the kept sessions raise no objection.
 */
function checkOverlaps({ added }: Swap, kept: BookableSession[]): ValidationError[] {
  return added.flatMap((session, index) =>
    [...kept, ...added.slice(0, index)]
      .filter((other) => overlap(session, other))
      .map((other) =>
        createValidationError('SESSIONS_OVERLAP', { session1: session.id, session2: other.id }),
      ),
  );
}

/** A schedule that is already outside the limits may still change towards them. */
function checkCount({ added, held, rules }: Swap, kept: BookableSession[]): ValidationError[] {
  const { min = 0, max = Number.POSITIVE_INFINITY } = rules.count ?? {};
  const quantity = kept.length + added.length;
  // With a maximum of 4 and 6 sessions held, going down to 5 passes because the upper limit
  // becomes 6, but 7 is refused. With a minimum of 2 and none held, adding a single session
  // passes, as the lower limit becomes 0.
  if (quantity >= Math.min(min, held.length) && quantity <= Math.max(max, held.length)) return [];
  const tokens = { quantity: String(quantity), min: String(min), max: String(max) };
  return [createValidationError('SESSION_COUNT_RANGE_INVALID', tokens)];
}
