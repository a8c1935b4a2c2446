import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useIsPollingOffline, withPollingProvider } from '@/components/polls/pollingContext';
import { AnimatedScreen, type HeaderBindings } from '@/components/screen/AnimatedScreen';
import { useEventContext } from '@/database/eventContext';
import { GET_SESSION_POLLS } from '@/graphql/operations/polls';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { FetchDataHandler, FetchDataLoading } from '@/shared/FetchDataHandler';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { useAuthorizedRoles } from '@/shared/people/roles';
import { useLogEntity } from '@/shared/tracking/useLogEntity';
import { GET_DATA_INTERVAL, POLLING_ERRORS } from './constants';
import { PollingListPlaceholder, PollingListScreen } from './PollingListScreen';
import { PollNotFound, PollsOfflineNotice } from './pollEmptyStates';
import {
  useCurrentQuestionSubscription,
  useMyPollChoices,
  useOnUpdatePollQuestionStatus,
  usePrepareRespondents,
} from './pollOperations';
import { listPolls, type PollListItem } from './pollSections';

const logger = new Logger('LivePollingScreen');

function OpenAtOnce({ open }: { open: () => void }) {
  const openOnce = useEffectEvent(open);
  useEffect(() => openOnce(), []);
  return null;
}

function SessionPolls({ sessionId, ...bindings }: HeaderBindings & { sessionId: string }) {
  const { eventId } = useEventContext();
  const { attendeeId } = useNavigationParams('LivePolling');
  const { locale } = useLocale();
  const isFocused = useIsFocused();
  const isOffline = useIsPollingOffline();
  const roles = useAuthorizedRoles();
  // Caches the attendee's earlier choices for the poll that is opened next.
  const earlier = useMyPollChoices(eventId, sessionId, 'network-only');
  const prepareRespondents = usePrepareRespondents();
  const [hasLeft, setHasLeft] = useState(false);
  useCurrentQuestionSubscription(eventId, sessionId);
  useOnUpdatePollQuestionStatus(eventId, sessionId);
  useLogEntity({ session: { id: sessionId } }, 'View Live Polling Screen');

  function open({ pollId, name }: PollListItem, mode?: 'REPLACE') {
    setHasLeft(true);
    prepareRespondents(eventId, sessionId, [pollId]);
    const params = { sessionId, attendeeId, pollId, name };
    NavigationActions.openLivePollingDetail(eventId, params, mode);
  }

  const belowHeader = { marginTop: bindings.headerHeight };
  if (earlier.loading || roles.loading) {
    return (
      <FetchDataLoading style={belowHeader}>
        <PollingListPlaceholder />
      </FetchDataLoading>
    );
  }
  return (
    <FetchDataHandler
      query={GET_SESSION_POLLS}
      queryOptions={{
        variables: { eventId, sessionId, locale },
        fetchPolicy: hasLeft ? 'cache-and-network' : 'network-only',
        skip: !isFocused,
        pollInterval: isOffline ? 0 : GET_DATA_INTERVAL,
      }}
      shouldRefetch={!isOffline}
      getCacheData={({ cache }) =>
        cache.readQuery({ query: GET_SESSION_POLLS, variables: { eventId, sessionId, locale } })
      }
      loadingPlaceHolder={<PollingListPlaceholder />}
      onError={(error) => logger.error(POLLING_ERRORS.FETCH_POLLS, error)}
      dataValidation={({ polls }) => polls}
      style={belowHeader}
    >
      {(data) => {
        const polls = listPolls(data, roles.canModerate(sessionId));
        const only = isFocused && polls.length === 1 && polls[0];
        if (only) return <OpenAtOnce open={() => open(only, 'REPLACE')} />;
        return <PollingListScreen {...bindings} data={polls} onItemPress={open} />;
      }}
    </FetchDataHandler>
  );
}

function LivePolling() {
  const { translate } = useLocale();
  const { sessionId } = useNavigationParams('LivePolling');
  return (
    <AnimatedScreen title={translate('PollingListScreen-Title')}>
      {(bindings) => (
        <>
          {sessionId ? <SessionPolls {...bindings} sessionId={sessionId} /> : <PollNotFound {...bindings} />}
          <PollsOfflineNotice />
        </>
      )}
    </AnimatedScreen>
  );
}

/** Lists the polls of a session. If there is only one, its screen replaces this one. */
export const LivePollingScreen = withAccessCheck(withPollingProvider(LivePolling), 'LockedLivePolling');
