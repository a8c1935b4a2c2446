import { useCallback, useState } from 'react';
import { ClickableHeaderTitle } from '@/components/headerParts/ClickableHeaderTitle';
import { useHeaderTint } from '@/components/headers/headerColors';
import { DelayedPlaceholder } from '@/components/placeholders/DelayedPlaceholder';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useAuthorizedRoles } from '@/shared/people/roles';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { ENTITY_TYPES } from '../../chatConstants';
import { WithVisibilityCheck } from '../../WithVisibilityCheck';
import { ChatErrorScreen } from '../chatEmptyStates';
import { GoVisibleToDiscuss } from '../DiscussionsVisibilityScreen';
import { ChatPlaceholder } from '../placeholders';
import { useDiscussion } from '../useDiscussion';
import { withDiscussionsAccess } from '../withDiscussionsAccess';
import { ChatContainer } from './ChatContainer';
import { useDiscussionRequests } from './useDiscussionRequests';

const TEST_ID = 'discussions-details-screen';

function RoomTitle({ title }: { title: string }) {
  const { discussionId } = useNavigationParams('DiscussionsDetails');
  const { translate } = useLocale();
  const color = useHeaderTint();
  return (
    <ClickableHeaderTitle
      title={title}
      color={color}
      subtitle={translate('Discussions-Screen-Details-Navigation-Subtitle')}
      onPress={() => discussionId && NavigationActions.openDiscussionsChatInfo(discussionId)}
      testID={`${TEST_ID}-header-clickable-title`}
    />
  );
}

function DiscussionRoom({ id, screenTitle }: { id: string; screenTitle?: string }) {
  const { attendeeId } = useUserInfo();
  const roles = useAuthorizedRoles();
  const calls = useDiscussionRequests(id, attendeeId);
  const { detail, timeRange, isLoading, error, refetch } = useDiscussion(id, 'network-only');
  useRetryAfterFailure(error, refetch);
  const [hasChatFailed, setHasChatFailed] = useState(false);
  const onError = useCallback(() => setHasChatFailed(true), []);
  useRetryAfterFailure(hasChatFailed, () => setHasChatFailed(false));
  const [openedAt] = useState(Date.now);
  const placeholder = (
    <DelayedPlaceholder since={openedAt}>
      <ChatPlaceholder testID={`${TEST_ID}-placeholder`} />
    </DelayedPlaceholder>
  );

  function renderBody() {
    if (error || hasChatFailed) return <ChatErrorScreen testID={`${TEST_ID}-chat-error`} />;
    if (isLoading) return placeholder;
    return (
      <ChatContainer
        settings={{
          ...detail?.chatSettings,
          ...calls,
          timeRange,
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
  // An open screen can get the id of another discussion. The `key` resets all state of the previous one.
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
  withDiscussionsAccess(DiscussionsDetails),
  GoVisibleToDiscuss,
);
