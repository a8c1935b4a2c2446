import type { ComponentType } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { localGql } from '@/services/gql';
import { hoistScreenStatics, memoizeScreen, mergeProps } from './hoistScreenStatics';

const AUTH_STATUS_QUERY = localGql(`
  query getAuthStatusIsLoggedIn($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      user @client {
        id attendeeId
      }
    }
  }
`);

export interface AuthStatus {
  eventId: string;
  isLoggedIn: boolean;
}

/** Returns whether an attendee is logged in to the event on this phone. False while loading. */
export function useAuthStatus(): AuthStatus {
  const { eventId } = useEventContext();
  const { data } = useQuery(AUTH_STATUS_QUERY, {
    variables: { eventId },
    fetchPolicy: 'cache-and-network',
  });
  return { eventId, isLoggedIn: Boolean(data?.event?.user?.attendeeId) };
}

export function withAuthStatus<Props extends object>(
  Screen: ComponentType<Props>,
): ComponentType<Omit<Props, keyof AuthStatus>> {
  const Content = memoizeScreen(Screen);
  return hoistScreenStatics(Screen, 'WithAuthStatus', (props: Omit<Props, keyof AuthStatus>) => {
    const authStatus = useAuthStatus();
    return <Content {...mergeProps<Props, AuthStatus>(props, authStatus)} />;
  });
}
