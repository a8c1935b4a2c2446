import type { ApolloClient } from '@apollo/client';
import { track } from '@/account/analytics';
import { AuthManager } from '@/account/authManager';
import { getEventContext } from '@/database/eventDatabase';
import { UPDATE_USER } from '@/graphql/operations/users';
import { updateReplicationForAuthenticationChange } from '@/replication/eventActions';
import { setEventRecord } from '@/replication/eventRecords';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { Logger } from '@/services/logging/logger';
import { appendToLogContext } from '@/services/logging/logging';
import { setDatadogUser } from '@/services/reporting/datadog';
import {
  persistExhibitorConsentConfiguration,
  updateExhibitorConsentChoice,
} from '@/shared/login/agreements';
import { LOGIN_TYPE_MAGIC_LINK, type LoginAttempt, type LoginSessionResult } from './endLoginSession';

const logger = new Logger('useEndLoginSession');

/** Logs the attendee in on this phone. If it rejects, nothing of the login stays stored. */
export async function persistLoginSession(
  client: ApolloClient,
  attempt: LoginAttempt,
  { bearerTokenObj, consentQuestion, choiceId }: LoginSessionResult,
): Promise<void> {
  const { event, loginType } = attempt;
  const { environment, eventId } = event;
  const { id: attendeeId, roles, ...tokens } = bearerTokenObj;
  const authManager = AuthManager.getInstance();

  await setEventRecord(client, environment, eventId, { accessCodeVerified: true });
  await authManager.saveLogin(eventId, environment, attendeeId, tokens, async () => {
    if (loginType === LOGIN_TYPE_MAGIC_LINK)
      await authManager.deleteMagicLinkAccessToken(eventId, environment);
    await client.mutate({
      mutation: UPDATE_USER,
      variables: { eventId, user: { attendeeId, roles } },
      context: await getEventContext(environment, eventId),
    });
    // Stored only now: earlier, the consent would be deleted with a previous attendee's data, or remain after a failed
    // login.
    await persistExhibitorConsentConfiguration(client, event, consentQuestion);
    if (choiceId) await updateExhibitorConsentChoice(client, event, choiceId);
  });

  await reportLogin(attempt, attendeeId).catch((error) => logger.warn('Could not report the login', error));
  // Not awaited, since a slow service would keep the user waiting in the form. The event itself shows that its data is
  // changing.
  updateReplicationForAuthenticationChange(client, environment, eventId).catch((error) =>
    logger.error('Could not update the replication after the login', error),
  );
}

async function reportLogin({ event, loginType }: LoginAttempt, attendeeId: string): Promise<void> {
  const { environment, eventId } = event;
  const loggedInAt = Date.now();
  // The login is tracked only after the download, since the tracked data includes the attendee's profile.
  const unsubscribe = broadcaster.subscribe(broadcastEvents.EVENT_STATE_DOWNLOADED_OR_IDLE, () => {
    unsubscribe?.();
    track({ id: loginType, result: 'authorized', environment }, eventId, loggedInAt);
  });
  appendToLogContext({ attendeeId });
  await setDatadogUser(environment, { id: attendeeId });
}
