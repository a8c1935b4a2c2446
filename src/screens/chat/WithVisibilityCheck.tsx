import type { ComponentType } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { ATTENDEE_FRAGMENT } from '@/graphql/operations/attendeeProfiles';
import { useLocale } from '@/localization/LocaleContext';
import { localGql } from '@/services/gql';
import { hoistScreenStatics } from '@/shared/gates/hoistScreenStatics';
import { isCurrentUserVisible } from '@/shared/people/attendeeProfile';

const GET_USER_AND_EVENT_VISIBILITY = localGql(
  `
  query getUserAndEventVisibility($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      appConfig @client { id settings }
      user @client {
        id
        profile(locale: $locale) @client { ...AttendeeFields }
      }
    }
  }
`,
  [ATTENDEE_FRAGMENT],
);

function useIsHidden(): boolean {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const { data } = useQuery(GET_USER_AND_EVENT_VISIBILITY, { variables: { eventId, locale } });
  const profile = data?.event?.user?.profile;
  const eventDefault = !!data?.event?.appConfig?.settings?.defaultProfileVisibility;
  return !!profile?.id && !isCurrentUserVisible(profile.profileVisibility, eventDefault);
}

/**
 * Shows `Fallback` in place of `Screen` to attendees whose profile is hidden. Users who aren't logged in see `Screen`,
 * which asks them to log in.
 */
export function WithVisibilityCheck<Props extends object>(
  Screen: ComponentType<Props>,
  Fallback: ComponentType<NoInfer<Props>>,
): ComponentType<Props> {
  return hoistScreenStatics(Screen, 'WithVisibilityCheck', (props: Props) =>
    useIsHidden() ? <Fallback {...props} /> : <Screen {...props} />,
  );
}
