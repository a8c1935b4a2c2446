import { useApolloClient } from '@apollo/client/react';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { refreshOwnProfile } from '@/graphql/resolvers/people/attendee';
import { useLocale } from '@/localization/LocaleContext';
import { localGql, type ResultOf } from '@/services/gql';
import { type Loadable, toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogError } from '@/shared/tracking/useLogError';

const GET_DIGITAL_BADGE = localGql(`
  query getUserProfileData($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      appConfig @client { id settings }
      user @client {
        id attendeeId
        profile(locale: $locale) @client {
          id eventParticipant
          digitalBadge @client { id firstName lastName title company confirmationNumber }
        }
      }
    }
  }
`);

/** Returns the user's badge, or `undefined` if it has no confirmation number, which scanners look up. */
function selectBadge({ event }: ResultOf<typeof GET_DIGITAL_BADGE>) {
  const badge = event?.user.attendeeId ? event.user.profile?.digitalBadge : undefined;
  if (!badge?.id || !badge.confirmationNumber) return undefined;
  return {
    badge: { ...badge, id: badge.id, confirmationNumber: badge.confirmationNumber },
    isEditable: event?.appConfig?.settings?.badgeEditingEnabled !== false,
  };
}

const logger = new Logger('DigitalBadgeScreen');

/**
 * Loads the user's profile again when they leave the badge. They may have been checked in with it, which the service
 * doesn't report to the phone.
 */
function useCheckInNews(isCheckedIn?: boolean | null): void {
  const context = useEventContext();
  const client = useApolloClient();
  const leave = useEffectEvent(() => {
    if (isCheckedIn === false) tryFetch(() => refreshOwnProfile({ ...context, client }));
  });
  useFocusEffect(useCallback(() => () => leave(), []));
}

/** Returns the user's badge. If that can't be loaded, it counts as missing. */
export function useBadge() {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const query = useQuery(GET_DIGITAL_BADGE, {
    variables: { eventId, locale },
    fetchPolicy: 'cache-and-network',
  });
  useLogError(logger, 'Error loading digital badge', query.error);
  useRefetch(query.refetch, query.loading);
  useCheckInNews(query.data?.event?.user.profile?.eventParticipant);
  const state: Loadable<ReturnType<typeof selectBadge>> = query.error
    ? { is: 'ready', value: undefined }
    : toLoadable(query, selectBadge);
  // An empty cached result may be from before the login, so it counts as loading.
  const isUnsettled = query.loading && state.is === 'ready' && !state.value;
  const event = query.data?.event;
  return {
    state: isUnsettled ? ({ is: 'loading' } as const) : state,
    isVisitor: !!event && !event.user.attendeeId,
    refetch: query.refetch,
  };
}
