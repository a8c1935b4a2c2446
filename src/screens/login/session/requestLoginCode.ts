import type { ApolloClient } from '@apollo/client';
import { oAuthLogin } from '@/account/oauth';
import type { LoginName } from '@/navigation/routeParams';
import type { EventKey } from '@/services/eventKey';
import { localGql } from '@/services/gql';
import { getUrlParameter } from './loginUrls';

const START_USER_SESSION = localGql(`
  mutation startUserSession(
    $eventId: ID!
    $environment: String!
    $input: StartUserAuthSessionInput!
    $locale: String
  ) {
    startOAuthLoginSession(eventId: $eventId, environment: $environment, input: $input, locale: $locale) @client {
      authorizationId redirectUrl
    }
  }
`);

/**
 * Asks the login service to email a code to the user. If they have to use a sign-on page instead, `redirectUrl` is its
 * URL.
 */
export async function requestLoginCode(
  client: ApolloClient,
  { environment, eventId }: EventKey,
  person: LoginName,
  locale: string,
) {
  const { redirectUrl = '', codeVerifier, state } = await oAuthLogin(eventId, environment);
  const authorizationId = getUrlParameter(redirectUrl, 'authorizationId');
  if (!authorizationId) throw new Error('Could not parse response');
  const { data } = await client.mutate({
    mutation: START_USER_SESSION,
    variables: { environment, eventId, input: { ...person, authorizationId }, locale },
    fetchPolicy: 'no-cache',
  });
  const signOnPage = data?.startOAuthLoginSession.redirectUrl ?? undefined;
  return { userSessionId: authorizationId, codeVerifier, state, redirectUrl: signOnPage };
}
