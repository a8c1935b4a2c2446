import type { ApolloClient } from '@apollo/client';
import { AuthManager } from '@/account/authManager';
import { fetchToken, oAuthLogin, type TokenResponse } from '@/account/oauth';
import { START_LOGIN_SESSION, VERIFY_USER } from '@/graphql/operations/login';
import { UPDATE_USER } from '@/graphql/operations/users';
import { updateReplicationForAuthenticationChange } from '@/replication/eventActions';
import { Logger } from '@/services/logging/logger';
import { appendToLogContext } from '@/services/logging/logging';
import { setDatadogUser } from '@/services/monitoring';

const logger = new Logger('loginSession');

export interface Person {
  firstName: string;
  lastName: string;
  email: string;
}

/** An attempt to log in for which a code is on its way. */
export interface PendingLogin {
  environment: string;
  eventId: string;
  authorizationId: string;
  codeVerifier: string;
}

/** Has the login service mail a code to somebody. */
export async function requestCode(
  client: ApolloClient,
  { environment, eventId }: { environment: string; eventId: string },
  person: Person,
  locale: string,
): Promise<PendingLogin> {
  const { redirectUrl = '', codeVerifier } = await oAuthLogin(eventId, environment);
  const authorizationId = new URL(redirectUrl).searchParams.get('authorizationId') ?? '';
  const input = { ...person, authorizationId };
  await client.mutate({ mutation: START_LOGIN_SESSION, variables: { environment, input, locale } });
  return { environment, eventId, authorizationId, codeVerifier };
}

/** Turns the mailed code into a login, and has the phone fetch what belongs to the attendee. */
export async function logIn(client: ApolloClient, login: PendingLogin, code: string): Promise<void> {
  const { environment, authorizationId, codeVerifier } = login;
  const { data } = await client.mutate({
    mutation: VERIFY_USER,
    variables: { environment, input: { authorizationId, code } },
  });
  const answer = await fetchToken(data?.verifyUser.authCode ?? '', codeVerifier, environment);
  await persistLoginSession(client, login, answer);
}

async function persistLoginSession(
  client: ApolloClient,
  { environment, eventId }: PendingLogin,
  { id: attendeeId, roles, ...tokens }: TokenResponse,
): Promise<void> {
  await AuthManager.getInstance().saveLogin(eventId, environment, attendeeId, tokens, () =>
    client.mutate({ mutation: UPDATE_USER, variables: { eventId, user: { attendeeId, roles } } }),
  );
  appendToLogContext({ attendeeId });
  await setDatadogUser(environment, { id: attendeeId });
  // A slow service would hold people up in the form. The event itself shows that it is changing.
  updateReplicationForAuthenticationChange(client, environment, eventId).catch((error) =>
    logger.error('Could not fetch what belongs to the attendee', error),
  );
}
