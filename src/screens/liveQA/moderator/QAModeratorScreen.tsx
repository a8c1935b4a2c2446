import { memo, useCallback, useState } from 'react';
import { useNavigation } from '@/components/navigationHooks';
import { ApolloErrorScreen, ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { AnimatedTopTabView } from '@/components/topTabs/AnimatedTopTabView';
import { useLocale } from '@/localization/LocaleContext';
import type { Translate } from '@/localization/translate';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useNetInfo } from '@/services/network';
import { FetchDataLoading } from '@/shared/FetchDataHandler';
import type { SortKey } from '@/shared/liveQA/constants';
import { LiveQAConfig } from '@/shared/liveQA/LiveQAConfig';
import { useLogEntity } from '@/shared/tracking/useLogEntity';
import { QATimerBanner } from '../QATimerBanner';
import { useAutoModeration } from '../useAutoModeration';
import { type LiveQAQueries, withLiveQAQueries } from '../withLiveQAQueries';
import { QAModeratorAskButton } from './QAModeratorAskButton';
import { QAModeratorHeader } from './QAModeratorHeader';
import { QAAnsweredTab, QAApprovedTab, QADeclinedTab, QAPendingTab } from './tabs/moderatorTabs';
import { QAContext } from './tabs/QAContext';
import { moderatorTestIds } from './testIds';
import { useApproveLimit } from './useApproveLimit';
import { useModeratedQuestions } from './useModeratedQuestions';

const listTabs = (translate: Translate, badged: boolean) => [
  {
    title: translate('SessionQAScreen-Moderator-Tab-Pending'),
    component: QAPendingTab,
    testID: moderatorTestIds.PENDING_TAB,
    ...(badged && {
      badged,
      accessibilityLabel: translate('SessionQAScreen-Moderator-Tab-Pending-Badge-New-Questions'),
      testID: moderatorTestIds.PENDING_TAB_BADGED,
    }),
  },
  {
    title: translate('SessionQAScreen-Moderator-Tab-Approved'),
    component: QAApprovedTab,
    testID: moderatorTestIds.APPROVED_TAB,
  },
  {
    title: translate('SessionQAScreen-Moderator-Tab-Answered'),
    component: QAAnsweredTab,
    testID: moderatorTestIds.ANSWERED_TAB,
  },
  {
    title: translate('SessionQAScreen-Moderator-Tab-Declined'),
    component: QADeclinedTab,
    testID: moderatorTestIds.DECLINED_TAB,
  },
];

interface TabsProps extends Pick<LiveQAQueries, 'session'> {
  badged: boolean;
  sortKey: SortKey;
  onSort: (key: SortKey) => void;
  onTimerChange: (hasReachStartTime: boolean, hasReachEndTime: boolean) => void;
}

/**
 * Memoized, so that new questions and votes don't render the header again. The tabs receive them through `QAContext`.
 */
const TabsUnderHeader = memo(function TabsUnderHeader({
  session,
  badged,
  sortKey,
  onSort,
  onTimerChange,
}: TabsProps) {
  const { translate } = useLocale();
  const [index, setIndex] = useState(0);
  return (
    <AnimatedTopTabView
      disableAnimations
      tabs={listTabs(translate, badged)}
      index={index}
      onIndexChange={setIndex}
      headerProps={{
        title: translate('SessionQAScreen-Title'),
        headerTop: (
          <QATimerBanner session={session} onStateChange={onTimerChange} testID={moderatorTestIds.TIMER} />
        ),
        headerRight: (
          <QAModeratorHeader
            session={session}
            showSort={index > 0}
            selectedSortMenuItem={sortKey}
            onSort={onSort}
            testID={moderatorTestIds.HEADER}
          />
        ),
      }}
    />
  );
});

function ModeratedQuestions(queries: LiveQAQueries) {
  const { eventId, session, user, refetchSettings } = queries;
  const { id: sessionId } = session;
  const { attendeeId } = user;
  const { translate } = useLocale();
  const navigation = useNavigation();
  const badged = useNavigationParams('LiveQAAttendee', 'LiveQAModerator').badged === true;
  const { isInternetReachable } = useNetInfo();
  const [isOnline, isOffline] = [isInternetReachable === true, isInternetReachable === false];
  const isAutoModerated = useAutoModeration(session.settings);
  useLogEntity({ session: { id: sessionId } }, 'View LiveQA Moderator Screen');

  const config = LiveQAConfig.getInstance();
  const [sortKey, setSortKey] = useState(config.getSelectedSortMenuItem());
  const [didSessionEnd, setDidSessionEnd] = useState(config.getTimerStatus().hasReachEndTime);

  const { data, hasFailed, redraw, tick } = useModeratedQuestions({
    eventId,
    sessionId,
    isOnline,
    refetchSettings,
    onPendingQuestion: () => navigation.setParams({ badged: true }),
  });
  const { banner, hasReachedLimitation } = useApproveLimit(eventId, data, isAutoModerated);
  const clearBadge = useCallback(() => navigation.setParams({ badged: false }), [navigation]);

  const onTimerChange = useCallback(
    (hasReachStartTime: boolean, hasReachEndTime: boolean) => {
      config.setTimerStatus({ hasReachStartTime, hasReachEndTime });
      setDidSessionEnd(hasReachEndTime);
    },
    [config],
  );

  const sort = useCallback(
    (key: SortKey) => {
      config.setSelectedSortMenuItem(key);
      setSortKey(key);
    },
    [config],
  );

  const moderation = {
    eventId,
    sessionId,
    attendeeId,
    data,
    redraw,
    sortKey,
    isOnline,
    isAutoModerated,
    didSessionEnd,
    hasReachedLimitation,
    banner,
    badged,
    clearBadge,
  };

  if (!data) {
    const title = translate('SessionQAScreen-Title');
    return hasFailed || isOffline ? (
      <ApolloErrorScreen
        headerProps={{ title }}
        illustrationKey="message_placeholder"
        onRefresh={tick}
        testID={moderatorTestIds.ERROR}
      />
    ) : (
      <ApolloLoadingScreen headerProps={{ title }}>
        <FetchDataLoading />
      </ApolloLoadingScreen>
    );
  }

  return (
    <QAContext value={moderation}>
      <TabsUnderHeader
        session={session}
        badged={badged}
        sortKey={sortKey}
        onSort={sort}
        onTimerChange={onTimerChange}
      />
      <QAModeratorAskButton {...queries} />
      <OfflineSnackbar visible={isOffline} style={{ zIndex: 1000 }} />
    </QAContext>
  );
}

/** Doesn't check the user's role. Render it with `withModeratorAccess`. */
export const QAModeratorScreen = withLiveQAQueries(ModeratedQuestions);
