import type { ApolloClient } from '@apollo/client';
import { track } from '@/account/analytics';
import { AuthManager } from '@/account/authManager';
import type { SessionSummary } from '@/components/scheduleList/scheduleRows';
import { UPDATE_ATTENDEE_SCHEDULE } from '@/graphql/operations/attendees';
import { GET_SESSIONS_BY_IDS } from '@/graphql/operations/sessions';
import type { Translate } from '@/localization/translate';
import { NavigationActions } from '@/navigation/navigationActions';
import { Logger } from '@/services/logging/logger';
import { shareInFlight } from '@/services/shareInFlight';
import { askForLogin } from '../login/askForLogin';
import { fetchCurrentUserProfile } from '../people/attendeeProfile';
import { tryFetch } from '../refetch/tryFetch';
import { confirmScheduleChange } from './EnrollmentSnackbar';
import { ENROLLMENT_ENTITY_TYPES, type EnrollmentPayload, type SessionInteractionOrigin } from './enrollment';
import { type EnrollmentAlert, getGenericError, removeSessionAlertHandler } from './enrollmentAlerts';
import { getRegistrationErrorAlert } from './registrationErrorAlerts';
import type { RefusalDetail } from './registrationErrors';
import { getRemovalWarning } from './removalWarning';
import { swapSessions } from './sessionSwap';

export interface EnrollmentOptions {
  isLoggedIn: boolean;
  /** Called after each successful change. */
  refetch?: () => unknown;
  /** Names of active queries that are refetched before a change counts as done. */
  refetchQueries?: string[];
  factOrigin?: SessionInteractionOrigin;
}

export interface EnrollmentContext extends EnrollmentOptions {
  client: ApolloClient;
  environment: string;
  eventId: string;
  locale: string;
  translate: Translate;
  show: (alert: EnrollmentAlert) => void;
}

const logger = new Logger('sessionEnrollment');

/** Running changes by session id, shared by all screens. */
const pendingChanges = new Map<string, Promise<void>>();

/**
 * Runs `work`, unless a change of the same session is running: a second press, also on another screen, only waits for
 * it.
 */
const runOncePerSession = ({ id }: SessionSummary, work: () => Promise<void>) =>
  shareInFlight(pendingChanges, id, work);

/**
 * Adds the session to the schedule or removes it, after a login and a warning if they are needed. Failures are shown to
 * the attendee. The promise only rejects if their profile can't be read.
 */
export async function changeEnrollment(
  context: EnrollmentContext,
  session: SessionSummary,
  idsToCancel: readonly string[],
): Promise<void> {
  if (!context.isLoggedIn) return changeAfterLogin(context, session, idsToCancel);

  await runOncePerSession(session, async () => {
    const profile = await readProfile(context);
    const isRemoval = session.isIncluded || session.isInSchedule;
    const others = idsToCancel.filter((id) => id !== session.id);
    const payload: EnrollmentPayload = {
      eventId: context.eventId,
      entityId: profile.id,
      entityType: profile.isGuest ? ENROLLMENT_ENTITY_TYPES.GUEST : ENROLLMENT_ENTITY_TYPES.INVITEE,
      sessionRegistrations: isRemoval ? [] : [session.id],
      sessionCancellations: isRemoval ? [...others, session.id] : others,
    };
    const send = () => request(context, payload, session);

    const warning = isRemoval && getRemovalWarning(session, profile.registrationTypeId, context.translate);
    if (!warning) return send();
    context.show(
      removeSessionAlertHandler(context.translate, warning, () => runOncePerSession(session, send)),
    );
  });
}

/** Changes the enrollment for callers that don't await the result. */
function startEnrollmentChange(...change: Parameters<typeof changeEnrollment>): void {
  changeEnrollment(...change).catch((error) => logger.error('Could not read the profile', error));
}

function changeAfterLogin(context: EnrollmentContext, session: SessionSummary, ids: readonly string[]): void {
  askForLogin(context.environment, context.eventId, () =>
    startEnrollmentChange({ ...context, isLoggedIn: true }, session, ids),
  );
}

async function readProfile({ client, eventId, show, translate }: EnrollmentContext) {
  try {
    const profile = await fetchCurrentUserProfile(client, eventId);
    if (!profile?.id) throw new Error('The attendee has no profile');
    return { ...profile, id: profile.id };
  } catch (error) {
    show(getGenericError(translate));
    throw error;
  }
}

async function request(context: EnrollmentContext, payload: EnrollmentPayload, session: SessionSummary) {
  const hasLoggedOut = AuthManager.getInstance().watchForLogout(context.eventId);
  const outcome = await swapSessions(context.client, context.environment, payload, hasLoggedOut);
  // After a logout, the next user must not see the result.
  if (hasLoggedOut()) return;
  if (outcome.is === 'done') return recordChange(context, payload, session);

  confirmScheduleChange(undefined);
  if (outcome.is === 'unauthorized') return changeAfterLogin(context, session, payload.sessionCancellations);
  const alert =
    outcome.is === 'refused' ? await getRefusalAlert(context, payload, outcome.details) : undefined;
  context.show(alert ?? getGenericError(context.translate));
}

async function recordChange(
  { client, refetch, refetchQueries, factOrigin }: EnrollmentContext,
  { eventId, entityId, sessionRegistrations, sessionCancellations }: EnrollmentPayload,
  { id: sessionId, startTime = null }: SessionSummary,
): Promise<void> {
  await client
    .mutate({
      mutation: UPDATE_ATTENDEE_SCHEDULE,
      variables: { eventId, attendeeId: entityId, sessionRegistrations, sessionCancellations },
      refetchQueries,
      awaitRefetchQueries: true,
    })
    // The service has made the change all the same, and replication will bring it to the phone.
    .catch((error) => logger.error('Could not store the changed schedule', error));

  const wasAdded = sessionRegistrations.length > 0;
  confirmScheduleChange({ sessionId, wasAdded, startTime });
  if (wasAdded) {
    track(
      { id: 'Interact with Session', sessionId, action: 'enroll', factOrigin: factOrigin ?? '' },
      eventId,
    );
  }
  if (refetch) tryFetch(refetch);
}

function getRefusalAlert(context: EnrollmentContext, payload: EnrollmentPayload, details: RefusalDetail[]) {
  const { client, eventId, locale, translate } = context;
  // The service reports one conflict at a time, so the sessions that the attendee gave up for earlier conflicts are
  // cancelled as well.
  const withGivenUp = (ids: string[]) => [...ids, ...payload.sessionCancellations];
  return getRegistrationErrorAlert(details, {
    translate,
    addedSessionId: payload.sessionRegistrations[0],
    async readSessions(sessionIds) {
      const variables = { eventId, sessionIds, locale };
      const { data } = await client.query({ query: GET_SESSIONS_BY_IDS, variables, fetchPolicy: 'no-cache' });
      return data?.event?.sessions ?? [];
    },
    switchTo: (session, ids) => startEnrollmentChange(context, session, withGivenUp(ids)),
    showConflict: (id, ids) => NavigationActions.openSessionConflict(eventId, id, withGivenUp(ids)),
    showGroup: (id, group) => NavigationActions.openSessionGroupSelectSession(eventId, id, group),
  }).catch(
    (error) => void logger.error('Could not show why the service refused a change of the schedule', error),
  );
}
