import { EmptyBody } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { Sticker } from '@/components/stickers/Sticker';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { localGql } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import { useEventId } from '@/shared/event/useEventId';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogError } from '@/shared/tracking/useLogError';
import { GameLoginPrompt } from '../GameLoginPrompt';
import { getAchievementCompletion, getAchievementPoints, getGoalsWithProgress } from '../scoring';
import { AchievementDetailScreenView } from './AchievementDetailScreenView';

const GET_CHALLENGE = localGql(`
  query getChallenge($eventId: ID!, $achievementId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      user @client {
        player @client {
          playerAchievements(achievementId: $achievementId, completed: true) { level }
          goalsProgress(achievementId: $achievementId) { goalId count }
          game(locale: $locale) {
            id
            achievements(achievementId: $achievementId, locale: $locale) {
              id name description pointsAwardedTotal
              goals(locale: $locale) { id name points min max pointsAwardedTotal }
            }
          }
        }
      }
    }
  }
`);

const logger = new Logger('AchievementDetailScreen');

const STICKER_SIZE = { width: 128, height: 128 };

function AchievementDetail() {
  const eventId = useEventId();
  const { achievementId, title, sticker } = useNavigationParams('AchievementDetail');
  const { locale, translate } = useLocale();
  const isOffline = useIsOffline();
  const query = useQuery(GET_CHALLENGE, {
    variables: { eventId, achievementId, locale },
    fetchPolicy: 'cache-and-network',
  });
  const refresh = () => query.refetch();
  useRefetch(refresh, query.loading);
  useLogError(logger, `Error loading achievement data for ${achievementId} in ${eventId}`, query.error);

  const player = query.data?.event?.user?.player;
  const achievement = player?.game?.achievements[0];
  const progress = player?.goalsProgress ?? [];
  const isUnstarted = getAchievementCompletion(achievement?.goals, progress) === 0;
  return (
    <>
      <LoadableScreen
        state={toLoadable(query, () => achievement)}
        title={title || translate('GameCenter-HeaderTitle')}
        headerImage={
          sticker ? (
            <Sticker stickerName={sticker} sizeOverride={STICKER_SIZE} saturate={isUnstarted} />
          ) : undefined
        }
        headerImageAccessibilityLabel={title}
      >
        {(achievement, bindings) =>
          achievement ? (
            <AchievementDetailScreenView
              {...bindings}
              name={achievement.name}
              description={achievement.description}
              points={getAchievementPoints(achievement)}
              goals={getGoalsWithProgress(
                achievement.goals,
                progress,
                Boolean(player?.playerAchievements[0]?.level),
              )}
              onRefresh={refresh}
            />
          ) : (
            <EmptyBody
              {...bindings}
              illustrationKey="gameTrophy"
              subtitle={translate('AchievementsScreen-Filter-NoResult', {
                text: translate('AchievementsScreen-Filter-All-List'),
              })}
              onRefresh={refresh}
            />
          )
        }
      </LoadableScreen>
      <OfflineSnackbar visible={isOffline} />
    </>
  );
}

export const AchievementDetailScreen = withAccessCheck(AchievementDetail, 'LockedGame', GameLoginPrompt);
