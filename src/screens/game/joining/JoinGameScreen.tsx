import { useBackHandler } from '@/components/device/useBackHandler';
import { useNavigation } from '@/components/navigationHooks';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { localGql } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useEventId } from '@/shared/event/useEventId';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { isCurrentUserVisible } from '@/shared/people/attendeeProfile';
import { useShowProfile } from '@/shared/people/useShowProfile';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogError } from '@/shared/tracking/useLogError';
import { GameLoginPrompt } from '../GameLoginPrompt';
import { getTopGoalsAndTotalScore } from '../scoring';
import { JoinGameScreenView } from './JoinGameScreenView';
import { useOnJoinGame } from './useOnJoinGame';

const GET_INVITATION = localGql(`
  query getGameInvitation($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      appConfig @client { id settings }
      user @client(always: true) {
        profile(locale: $locale) @client { id firstName lastName profileImageUrl profileVisibility }
        player @client {
          goalsProgress { goalId count }
          game(locale: $locale) {
            id
            achievements(locale: $locale) {
              id name icon pointsAwardedTotal
              goals(locale: $locale) { id name taxonomyId points min pointsAwardedTotal }
            }
          }
        }
      }
    }
  }
`);

const logger = new Logger('JoinGameScreen');

/** The invitation to join the game. Attendees who haven't joined also see it instead of the game center. */
export function JoinGame({ onDismiss }: { onDismiss?: () => void }) {
  const eventId = useEventId();
  const { locale, translate } = useLocale();
  const navigation = useNavigation();
  const query = useQuery(GET_INVITATION, { variables: { eventId, locale }, fetchPolicy: 'no-cache' });
  useRefetch(query.refetch, query.loading);
  useLogError(logger, 'Error fetching game data', query.error);

  const { appConfig, user } = query.data?.event ?? {};
  const { profile, player } = user ?? {};
  const isVisible = isCurrentUserVisible(
    profile?.profileVisibility,
    appConfig?.settings?.defaultProfileVisibility === true,
  );
  const showProfile = useShowProfile(undefined, 'JoinGameScreen', profile?.profileVisibility);
  const { onJoinGame, status } = useOnJoinGame(player?.game?.id, isVisible ? undefined : showProfile);

  useBackHandler(() => {
    NavigationActions.goBack();
    onDismiss?.();
    return true;
  });

  const selectScore = () =>
    getTopGoalsAndTotalScore(player?.goalsProgress ?? [], player?.game?.achievements ?? [], translate);
  return (
    <LoadableScreen
      state={toLoadable(query, selectScore)}
      title={translate('GameScreen-LoginPrompt-Page-Header')}
    >
      {({ topGoals, totalScore }, bindings) => (
        <JoinGameScreenView
          {...bindings}
          attendee={profile ?? {}}
          isAttendeeVisible={isVisible}
          numPoints={totalScore}
          goals={topGoals}
          status={status}
          onJoinPress={onJoinGame}
          onAboutPress={() => navigation.navigate('JoinGameAboutNavigator', { screen: 'JoinGameAbout' })}
        />
      )}
    </LoadableScreen>
  );
}

function JoinGameRoute() {
  const { onDismiss } = useNavigationParams('JoinGame');
  return <JoinGame onDismiss={onDismiss} />;
}

export const JoinGameScreen = withAccessCheck(JoinGameRoute, 'LockedGame', GameLoginPrompt);
