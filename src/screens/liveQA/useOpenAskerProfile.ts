import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';
import { track } from '@/account/analytics';
import { useNavigation } from '@/components/navigationHooks';
import { getLastPressTime } from '@/components/touches/repeatPress';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { announce } from '@/platform/device/accessibility';
import { localGql } from '@/services/gql';
import { isCurrentUserVisible } from '@/shared/people/attendeeProfile';
import { tryFetch } from '@/shared/refetch/tryFetch';

const GET_ASKER = localGql(`
  query getAsker($eventId: ID!, $id: ID!) {
    event(eventId: $eventId) @client {
      attendee(id: $id) @client { id profileVisibility }
      appConfig @client { id settings }
    }
  }
`);

/**
 * Returns a handler that opens the profile of a question's asker, or announces to screen readers why it can't be
 * opened.
 */
export function useOpenAskerProfile(eventId: string, sessionId: string): (attendeeId: string) => void {
  const client = useApolloClient();
  const { translate } = useLocale();
  const navigation = useNavigation();
  return useCallback(
    (id) => {
      const pressedAt = getLastPressTime();
      return tryFetch(async () => {
        const { data } = await client.query({
          query: GET_ASKER,
          variables: { eventId, id },
          fetchPolicy: 'no-cache',
        });
        // The user may have opened another screen, or pressed something else here, while the profile was loading.
        if (!navigation.isFocused() || getLastPressTime() > pressedAt) return;
        const { attendee, appConfig } = data?.event ?? {};
        if (!attendee) {
          announce(translate('SessionQAScreen-QuestionCard-AttendeeDataNotAvailable-AccessibilityInfo'));
        } else if (
          isCurrentUserVisible(
            attendee.profileVisibility,
            Boolean(appConfig?.settings?.defaultProfileVisibility),
          )
        ) {
          NavigationActions.openAttendeeDetail(eventId, id);
          track({ id: 'attendee_name_tap', session_id: sessionId }, eventId);
        } else {
          announce(translate('SessionQAScreen-QuestionCard-AttendeeProfileHidden-AccessibilityInfo'));
        }
      });
    },
    [client, eventId, sessionId, translate, navigation],
  );
}
