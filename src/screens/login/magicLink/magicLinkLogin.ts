import type { ApolloClient } from '@apollo/client';
import { AuthManager } from '@/account/authManager';
import { oAuthLogin } from '@/account/oauth';
import { type EventAccess, getEventAccess } from '@/graphql/eventAccess';
import type { LoginHost, RouteParams } from '@/navigation/routeParams';
import { getEventRecord, setEventRecord } from '@/replication/eventRecords';
import { toError } from '@/services/errors';
import { assertEventKey, type EventKey } from '@/services/eventKey';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { classifyLoginError } from '@/shared/login/loginErrors';
import { LOGIN_TYPE_MAGIC_LINK } from '../session/endLoginSession';
import { performPostLoginFlow } from '../session/postLoginFlow';

const GET_EVENT_SEARCH_RESULT = localGql(`
  query getEventSearchResult($eventId: ID!, $environment: String!) {
    eventSearchResult(eventId: $eventId, environment: $environment) @client
  }
`);

export interface MagicLinkFailure {
  isLocked: boolean;
  /** Undefined if the login failed before the event's access rules were known. */
  event?: EventKey & Pick<EventAccess, 'accessCodeRequired' | 'requiresLogin'> & { isLoggedIn: boolean };
}

interface Outcomes {
  onSuccess: (event: EventKey) => void;
  onFailure: (failure: MagicLinkFailure) => void;
  /** Called if the user leaves the terms or the exhibitor consent without an answer. */
  onDecline: () => void;
}

const logger = new Logger('Login:MagicLinkScreen');

/** Stores the event's name and access rules, since the phone may not know the event yet. */
async function rememberEvent(client: ApolloClient, { environment, eventId }: EventKey): Promise<void> {
  const record = await getEventRecord(client, environment, eventId);
  try {
    const { data } = await client.query({
      query: GET_EVENT_SEARCH_RESULT,
      variables: { eventId, environment },
      fetchPolicy: 'no-cache',
    });
    await setEventRecord(client, environment, eventId, {
      downloadStatus: record?.downloadStatus ?? 'DOWNLOADING_PREVIEW',
      searchResult: data?.eventSearchResult ?? undefined,
      isEnteringThroughMagicLink: true,
    });
  } catch (error) {
    logger.warn(`Could not get search result for ${eventId}, continuing. ${toError(error).message}`);
  }
}

/**
 * Logs in the attendee who received the link by email. Calls one of the outcomes, unless the user leaves the host's
 * screen first.
 */
export async function followMagicLink(
  { environment, eventId, magicTokenId, magicTokenVerificationId }: RouteParams['MagicLink'],
  locale: string,
  host: LoginHost,
  { onSuccess, onFailure, onDecline }: Outcomes,
): Promise<void> {
  const event = { environment, eventId };
  let known: MagicLinkFailure['event'];
  try {
    assertEventKey(environment, eventId);
    await rememberEvent(host.client, event);
    known = {
      ...event,
      ...(await getEventAccess(host.client, environment, eventId)),
      isLoggedIn: await AuthManager.getInstance().isLoggedIn(eventId, environment),
    };
    // The link works only once, so it isn't used for users who have left: they may want to open it again later.
    if (host.isLeft()) return;

    const start = await oAuthLogin(eventId, environment, magicTokenId, magicTokenVerificationId);
    const { authCode, codeVerifier } = start;
    if (!authCode) throw new Error('The link has expired or was used before');
    await performPostLoginFlow(
      {
        event,
        loginType: LOGIN_TYPE_MAGIC_LINK,
        proof: { authCode },
        codeVerifier,
        locale,
        params: {},
        onSuccess: () => onSuccess(event),
        onDecline,
        onError: ({ navigation }, error) => {
          logger.error(
            'Magic link login failure whilst processing T&Cs/exhib consent',
            toError(error).message,
          );
          navigation.navigate('EventSearchNavigator', undefined, { pop: true });
          onFailure({ isLocked: false, event: known });
        },
      },
      host,
    );
  } catch (error) {
    logger.error('Magic link login failure', toError(error).message);
    if (!host.isLeft()) onFailure({ isLocked: classifyLoginError(error) === 'ACCOUNT_LOCKED', event: known });
  }
}
