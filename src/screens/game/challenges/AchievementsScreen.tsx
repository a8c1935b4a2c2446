import { memo, useState } from 'react';
import type { TabBindings } from '@/components/topTabs/AnimatedTopTabView';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { localGql } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useEventId } from '@/shared/event/useEventId';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogError } from '@/shared/tracking/useLogError';
import { GameTab } from '../GameTab';
import { GamePlayerStates, getPlayerState, sum } from '../scoring';
import { AchievementsScreenView } from './AchievementsScreenView';
import {
  ACHIEVEMENT_FILTERS,
  type AchievementFilter,
  filterAchievements,
  sortAchievements,
  toListEntry,
} from './challengeList';

const GET_CHALLENGES = localGql(`
  query getChallenges($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      game(locale: $locale) @client {
        id validStart
        achievements(locale: $locale) { id name description icon }
      }
      user @client {
        id attendeeId
        player @client {
          id leaderboardOptOut
          playerAchievements(completed: true) { achievementId level }
          goalsProgress { goalId count }
          game(locale: $locale) {
            id
            achievements(locale: $locale) {
              id name description icon pointsAwardedTotal
              goals(locale: $locale) { id min pointsAwardedTotal }
            }
          }
        }
      }
    }
  }
`);

const logger = new Logger('AchievementsScreen');

const Challenges = memo(function Challenges(bindings: Omit<TabBindings, 'jumpTo' | 'activeRoute'>) {
  const eventId = useEventId();
  const { locale, translate } = useLocale();
  const [filter, setFilter] = useState<AchievementFilter>(ACHIEVEMENT_FILTERS[0]);
  const query = useQuery(GET_CHALLENGES, {
    variables: { eventId, locale },
    fetchPolicy: 'cache-and-network',
  });
  const refresh = () => query.refetch();
  useRefetch(refresh, query.loading);
  useLogError(logger, 'Error fetching achievement progress', query.error);

  return (
    <GameTab
      state={toLoadable(query, (data) => data.event)}
      headerHeight={bindings.headerHeight}
      notStarted={{
        subtitle: translate('GameCenter-NotStartedChallengesBody'),
        testID: 'gamecenter-achievements-not-started',
      }}
    >
      {(event) => {
        const player = event?.user?.player;
        const playerState = getPlayerState(player);
        if (playerState === GamePlayerStates.INACTIVE) return null;

        const own = player?.game?.achievements ?? [];
        const achievements = own.length > 0 ? own : (event?.game?.achievements ?? []);
        const entries = achievements.map((achievement) => toListEntry(achievement, player));
        const openDetail = (id: string) => {
          const achievement = own.find((each) => each.id === id);
          NavigationActions.openAchievementDetail(eventId, id, {
            title: achievement?.name ?? undefined,
            sticker: achievement?.icon ?? undefined,
            attendeeId: event?.user?.attendeeId ?? undefined,
          });
        };
        return (
          <AchievementsScreenView
            {...bindings}
            data={filterAchievements(sortAchievements(entries), filter)}
            playerState={playerState}
            totalPoints={sum(entries.map(({ pointsEarned }) => pointsEarned ?? 0))}
            filter={filter}
            onFilter={setFilter}
            onItemPress={openDetail}
            onRefresh={refresh}
          />
        );
      }}
    </GameTab>
  );
});

/**
 * The challenges tab of the game center. Drops the props that change with the active tab, so that the memoized content
 * doesn't render again.
 */
export function AchievementsScreen({ jumpTo: _jumpTo, activeRoute: _activeRoute, ...bindings }: TabBindings) {
  return <Challenges {...bindings} />;
}
