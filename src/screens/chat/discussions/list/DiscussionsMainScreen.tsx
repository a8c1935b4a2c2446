import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { track } from '@/account/analytics';
import { useAppState } from '@/components/device/useAppState';
import type { DiscussionCardProps } from '@/components/discussions/DiscussionsFeaturedCard';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { DISCUSSION_LIST } from '@/graphql/operations/discussions';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import { PageVisibilityGuard } from '@/shared/contentVisibility/PageVisibilityGuard';
import { DISCUSSION_REFRESH_INTERVAL } from '@/shared/discussions/textStatus';
import { useEnhancedDiscussions } from '@/shared/discussions/useEnhancedDiscussions';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { preloadChatKit } from '../../loadChat';
import { DISCUSSIONS_SERVICE } from '../discussionsService';
import { withDiscussionsAccess } from '../withDiscussionsAccess';
import { DiscussionsMainScreenView } from './DiscussionsMainScreenView';
import { filterDiscussions } from './filterDiscussions';

const NONE: never[] = [];
const ORIGIN = 'Discussions';

const logger = new Logger('DiscussionsMainScreen');

/**
 * Returns the list of discussions, and updates it regularly while the screen is in front. If an update fails, the list
 * stays as it was.
 */
function usePolledList(isOffline: boolean) {
  const { locale } = useLocale();
  const { data, previousData, error, refetch, startPolling, stopPolling } = useQuery(DISCUSSION_LIST, {
    variables: { locale },
    context: DISCUSSIONS_SERVICE,
    notifyOnNetworkStatusChange: false,
  });
  const isPolled = useAppState().isActive && !isOffline;
  useFocusEffect(
    useCallback(() => {
      if (!isPolled) return;
      startPolling(DISCUSSION_REFRESH_INTERVAL);
      tryFetch(refetch);
      return stopPolling;
    }, [isPolled, startPolling, stopPolling, refetch]),
  );
  return { result: data ?? previousData, error, refetch };
}

/** Runs the code of stream-chat-expo while the list is loading. Otherwise the first chat would open only after that. */
function usePreparedChat(): void {
  useEffect(() => {
    preloadChatKit().catch((error) => logger.warn(`Could not prepare the chat: ${error}`));
  }, []);
}

function Discussions() {
  const { factOrigin, hideBackButton } = useNavigationParams('Discussions');
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const isOffline = useIsOffline();
  const { result, error, refetch } = usePolledList(isOffline);
  const discussions = useEnhancedDiscussions(result?.discussionList?.discussions ?? NONE);
  useScreenViewTracking({ id: 'discussions_main_viewed', factOrigin });
  usePreparedChat();

  const open = useCallback<NonNullable<DiscussionCardProps['onPress']>>(
    ({ discussionId, discussionTitle, isFeaturedDiscussion }) => {
      if (isOffline) return;
      if (isFeaturedDiscussion) track({ id: 'View Featured Discussion', factOrigin: ORIGIN }, eventId);
      NavigationActions.openDiscussionsDetails(eventId, discussionTitle, discussionId, ORIGIN);
    },
    [isOffline, eventId],
  );

  const withoutList = error || isOffline ? 'failed' : 'loading';
  return (
    <PageVisibilityGuard type="videoDiscussions">
      <DiscussionsMainScreenView
        headerProps={{ title: translate('Discussions-Screen-Main-Title'), headerLeftHidden: hideBackButton }}
        discussions={result ? filterDiscussions(discussions, translate) : withoutList}
        isOffline={isOffline}
        onPress={open}
        onRefresh={() => refetch()}
      />
    </PageVisibilityGuard>
  );
}

export const DiscussionsMainScreen = withDiscussionsAccess(Discussions);
