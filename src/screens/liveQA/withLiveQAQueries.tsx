import { type ComponentType, useEffect } from 'react';
import { useAppState } from '@/components/device/useAppState';
import { ApolloErrorScreen, ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { useEventContext } from '@/database/eventContext';
import type { LiveQAData } from '@/graphql/operations/liveQA';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { useNetworkState } from '@/services/network';
import { FetchDataLoading } from '@/shared/FetchDataHandler';
import { useLiveQAOperations } from '@/shared/liveQA/liveQAHooks';
import { checkCustomTimeFrameInLiveQASession, type QAWindow } from '@/shared/liveQA/qaWindow';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useAskQuestion } from './asking/useAskQuestion';
import { attendeeTestIds } from './attendee/testIds';

const logger = new Logger('LiveQASessionQuery');

export interface LiveQAQueries {
  eventId: string;
  session: QAWindow;
  user: LiveQAData['user'];
  asking: ReturnType<typeof useAskQuestion>;
  refetchSettings: () => void;
}

/** Renders the screen once the session and its Q&A settings have loaded. */
export function withLiveQAQueries(Screen: ComponentType<LiveQAQueries>): ComponentType {
  return function WithLiveQAQueries() {
    const { eventId } = useEventContext();
    const { sessionId = '', ...params } = useNavigationParams('LiveQAAttendee', 'LiveQAModerator');
    const { translate, eventTimezone, selectedTimezone } = useLocale();
    const { Query, Mutation } = useLiveQAOperations({ eventId, sessionId }, true);
    const { event, settings } = Query;
    const attendeeId = params.attendeeId ?? event.data?.user.attendeeId;
    const asking = useAskQuestion({ eventId, sessionId, attendeeId }, Mutation.question.submit);

    const refetch = () => Promise.all([event.refetch, settings.refetch].map(tryFetch));
    useRefetch(event.refetch, event.loading);
    useAppState({ didBecomeActive: refetch });
    useNetworkState({ didComeBackOnline: refetch });
    // Without the settings, a Q&A with custom times would look closed outside the session's own times.
    useRetryAfterFailure(settings.error, settings.refetch);

    const session = event.data?.session;
    const isMissing = Boolean(event.data) && !session;
    useEffect(() => {
      if (event.error) logger.error(`GET_SESSION query failed. ${event.error}`);
      else if (isMissing) {
        logger.error(
          `[sessionId: ${sessionId}] - Could not retrieve the session data. Please verify this session exists in the local .`,
        );
      }
    }, [event.error, isMissing, sessionId]);

    const headerProps = { title: translate('SessionQAScreen-Title') };
    if (event.loading || settings.loading) {
      return (
        <ApolloLoadingScreen headerProps={headerProps}>
          <FetchDataLoading />
        </ApolloLoadingScreen>
      );
    }
    if (!event.data || !session) {
      return (
        <ApolloErrorScreen
          headerProps={headerProps}
          illustrationKey="message_placeholder"
          onRefresh={refetch}
          testID={attendeeTestIds.SESSION_ERROR}
        />
      );
    }
    return (
      <Screen
        key={sessionId}
        eventId={eventId}
        session={checkCustomTimeFrameInLiveQASession(session, settings.data, eventTimezone, selectedTimezone)}
        user={event.data.user}
        asking={asking}
        refetchSettings={() => tryFetch(settings.refetch)}
      />
    );
  };
}
