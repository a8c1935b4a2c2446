import { useMemo } from 'react';
import { EventStage } from '@/components/eventGuide/eventStage';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useEventSurveyLink } from '@/shared/event/useEventSurveyLink';
import { useHasJoinedGame } from '@/shared/game/useHasJoinedGame';
import { isCurrentUserVisible } from '@/shared/people/attendeeProfile';
import { type Guide, hasFeature, isGameShown } from './guide';

const isAttendeeVisible = ({ event, user }: Guide) =>
  isCurrentUserVisible(
    user.profile?.profileVisibility,
    Boolean(event.appConfig?.settings?.defaultProfileVisibility),
  );

/** Returns the cards that ask attendees to check in, complete the event's survey and play the game. */
export function usePromptSections(guide: Guide) {
  const { translate } = useLocale();
  const game = isGameShown(guide) ? guide.event.game : undefined;
  const { hasJoinedGame } = useHasJoinedGame(guide.eventId, game && guide.user.attendeeId);
  const { url } = useEventSurveyLink(guide.isLoggedIn);

  return useMemo(() => {
    const { user, stage, isLoggedIn, open } = guide;
    const mayCheckIn =
      hasFeature(guide, 'MY_BADGE') && !user.profile?.eventParticipant && stage === EventStage.During;
    const surveyTitle = translate('DetailScreen-NavigationAnchor-Surveys');
    return {
      digitalBadge: mayCheckIn ? { onPress: open.digitalBadge } : undefined,
      surveys: url
        ? { onCompleteSurveyPressed: () => NavigationActions.openUrlInWebView(url, surveyTitle) }
        : undefined,
      game: game
        ? {
            game,
            isLoggedIn,
            hasJoinedGame,
            isAttendeeVisible: isAttendeeVisible(guide),
            onPlayGamePressed: open.game,
          }
        : undefined,
    };
  }, [guide, game, hasJoinedGame, url, translate]);
}
