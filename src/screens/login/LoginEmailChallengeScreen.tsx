import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import type { RouteParams } from '@/navigation/routeParams';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { localGql } from '@/services/gql';
import { NameChallengeScreen } from './NameChallengeScreen';
import { SSONameChallengeScreen } from './SSONameChallengeScreen';
import { pickLoginParams } from './session/loginNavigation';

const GET_EVENT_SSO = localGql(`
  query getEventSSO($eventId: ID!) {
    event(eventId: $eventId) @client { id plexaSSOEvent }
  }
`);

export function LoginEmailChallengeScreen() {
  const navigationParams = useNavigationParams('LoginNameChallenge');
  return <FirstLoginStep {...navigationParams} />;
}

/**
 * The first login step, which is SSO or the form for name and email, depending on the event. Later steps also render it
 * if a link has opened them directly, without the params that earlier steps pass on.
 */
export function FirstLoginStep({
  hasFailed,
  hasTimedOut,
  person,
  ...others
}: NonNullable<RouteParams['LoginNameChallenge']>) {
  const { eventId } = useEventContext();
  const { data, loading } = useQuery(GET_EVENT_SSO, { variables: { eventId } });
  const params = pickLoginParams(others);

  if (loading && !data) return null;
  if (data?.event?.plexaSSOEvent) return <SSONameChallengeScreen params={params} />;
  return <NameChallengeScreen {...{ params, hasFailed, hasTimedOut, person }} />;
}
