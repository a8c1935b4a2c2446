import { useState } from 'react';
import { ApolloErrorScreen, ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { AnimatedTopTabView, type TopTab } from '@/components/topTabs/AnimatedTopTabView';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import { useEventId } from '@/shared/event/useEventId';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { withJoinGameCheck } from '@/shared/gates/withJoinGameCheck';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogError } from '@/shared/tracking/useLogError';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { AchievementsScreen } from '../challenges/AchievementsScreen';
import { GameLoginPrompt } from '../GameLoginPrompt';
import { JoinGame } from '../joining/JoinGameScreen';
import { LeadersScreen } from '../leaderboard/LeadersScreen';
import { GamePlayerStates, getPlayerState } from '../scoring';
import { GameCenterMenu } from './GameCenterMenu';
import { useOptOut } from './useOptOut';

const GET_GAME_CENTER = localGql(`
  query getGameCenter($eventId: ID!) {
    event(eventId: $eventId) @client {
      game @client { leaderboardEnabled }
      user @client { player @client { leaderboardOptOut } }
    }
  }
`);

const logger = new Logger('GameCenterScreen');

const styleOverrideKey = STYLE_OVERRIDE_CONTEXT_TYPE.ACHIEVEMENTS;

const titled = (title: string) => ({ title, accessibilityLabel: title });

function GameCenter() {
  const { translate } = useLocale();
  const isOffline = useIsOffline();
  const [index, setIndex] = useState(0);
  const { onOptOut, status, clearFailure } = useOptOut();
  const { data, loading, error, refetch } = useQuery(GET_GAME_CENTER, {
    variables: { eventId: useEventId() },
    fetchPolicy: 'no-cache',
  });
  useRefetch(refetch, loading, 'Game');
  useLogError(logger, 'Error fetching user and player data for gamification', error);

  if (loading || status === 'sending') {
    return <ApolloLoadingScreen headerProps={{ title: translate('GamesScreen-Title'), styleOverrideKey }} />;
  }
  if (status === 'failed')
    return <ApolloErrorScreen headerProps={{ styleOverrideKey }} onRefresh={clearFailure} />;

  const challenges: TopTab = {
    ...titled(translate('GameCenter-ChallengesTabTitle')),
    component: AchievementsScreen,
    testID: 'gamecenter-challenges-tab',
  };
  const leaders: TopTab = {
    ...titled(translate('GameCenter-LeaderboardTabTitle')),
    component: LeadersScreen,
    testID: 'gamecenter-leaders-tab',
  };
  const canOptOut = getPlayerState(data?.event?.user?.player) === GamePlayerStates.ACTIVE;
  return (
    <>
      <AnimatedTopTabView
        tabs={data?.event?.game?.leaderboardEnabled ? [challenges, leaders] : [challenges]}
        index={index}
        onIndexChange={setIndex}
        disableAnimations
        headerProps={{
          title: translate('GameCenter-HeaderTitle'),
          headerRight: <GameCenterMenu canOptOut={canOptOut} onOptOut={onOptOut} />,
          styleOverrideKey,
        }}
      />
      <OfflineSnackbar visible={isOffline} />
    </>
  );
}

export const GameCenterScreen = withAccessCheck(
  withJoinGameCheck(GameCenter, JoinGame),
  'LockedGame',
  GameLoginPrompt,
);
