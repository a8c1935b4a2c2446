import { useCallback, useState } from 'react';
import { ClickableHeaderTitle } from '@/components/headerParts/ClickableHeaderTitle';
import { WhenSlow } from '@/components/placeholders/WhenSlow';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { DISCUSSION_DETAIL } from '@/graphql/operations/discussions';
import { EVENT_QUERY } from '@/graphql/operations/events';
import { useLocale } from '@/localization/localeContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useAuthorizedRoles } from '@/shared/people/roles';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { ENTITY_TYPES } from '../../chatConstants';
import { WithVisibilityCheck } from '../../WithVisibilityCheck';
import { getTextDate } from '../chatTimes';
import { GoVisibleToDiscuss } from '../DiscussionsVisibilityScreen';
import { DISCUSSIONS_SERVICE } from '../discussionsService';
import { ChatErrorScreen } from '../notices';
import { ChatPlaceholder } from '../placeholders';
import { withDiscussionsLock } from '../withDiscussionsLock';
import { ChatContainer } from './ChatContainer';
import { useDiscussionCalls } from './useDiscussionCalls';

const TEST_ID = 'discussions-details-screen';

function RoomTitle({ title }: { title: string }) {
  const { discussionId } = useNavigationParams('DiscussionsDetails');
  const { translate } = useLocale();
  return (
    <ClickableHeaderTitle
      title={title}
      subtitle={translate('Discussions-Screen-Details-Navigation-Subtitle')}
      onPress={() => discussionId && NavigationActions.openDiscussionsChatInfo(discussionId)}
      testID={`${TEST_ID}-header-clickable-title`}
    />
  );
}

function DiscussionRoom({ id, screenTitle }: { id: string; screenTitle?: string }) {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const { attendeeId } = useUserInfo();
  const roles = useAuthorizedRoles();
  const calls = useDiscussionCalls(id, attendeeId);
  const event = useQuery(EVENT_QUERY, { variables: { eventId } });
  const { data, error, refetch } = useQuery(DISCUSSION_DETAIL, {
    variables: { id, locale },
    context: DISCUSSIONS_SERVICE,
    fetchPolicy: 'network-only',
    nextFetchPolicy: 'cache-first',
  });
  useRetryAfterFailure(error, refetch);
  const detail = data?.discussionDetail;
  const [hasChatFailed, setHasChatFailed] = useState(false);
  const onError = useCallback(() => setHasChatFailed(true), []);
  useRetryAfterFailure(hasChatFailed, () => setHasChatFailed(false));
  const [openedAt] = useState(Date.now);
  const placeholder = (
    <WhenSlow since={openedAt}>
      <ChatPlaceholder testID={`${TEST_ID}-placeholder`} />
    </WhenSlow>
  );

  function renderBody() {
    if (error || hasChatFailed) return <ChatErrorScreen testID={`${TEST_ID}-chat-error`} />;
    if (!data || (event.loading && !event.data)) return placeholder;
    const ownHours = {
      isCustom: detail?.textCustomTimeFrameEnabled,
      startDate: detail?.textStartDate,
      endDate: detail?.textEndDate,
    };
    return (
      <ChatContainer
        settings={{
          ...detail?.chatSettings,
          ...calls,
          timeRange: getTextDate(ownHours, event.data?.event ?? {}),
          entity: { id, type: ENTITY_TYPES.DISCUSSIONS },
          withImageUpload: true,
          additionalAnalyticsData: { attendeeId, discussionName: detail?.title },
          loadingAuthorization: !roles.isLoggedIn,
          isChatModerator: roles.canModerate(),
        }}
        placeholder={placeholder}
        onError={onError}
        testID={`${TEST_ID}-chat-container`}
      />
    );
  }

  return (
    <AnimatedScreen title={detail?.title || screenTitle} headerTitle={RoomTitle}>
      {({ headerHeight }) => (
        <BelowHeader headerHeight={headerHeight} testID={TEST_ID}>
          {renderBody()}
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}

function DiscussionsDetails() {
  const { discussionId, screenTitle, factOrigin } = useNavigationParams('DiscussionsDetails');
  const { translate } = useLocale();
  useScreenViewTracking({ id: 'View Discussions Details Page', factOrigin });
  // An open screen can be given another discussion: nothing of the former one may stay.
  if (discussionId) return <DiscussionRoom key={discussionId} id={discussionId} screenTitle={screenTitle} />;
  return (
    <AnimatedScreen title={translate('Discussions-Screen-Main-Title')}>
      {({ headerHeight }) => (
        <BelowHeader headerHeight={headerHeight}>
          <ChatErrorScreen testID={`${TEST_ID}-chat-error`} />
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}

export const DiscussionsDetailsScreen = WithVisibilityCheck(
  withDiscussionsLock(DiscussionsDetails),
  GoVisibleToDiscuss,
);
