import type { CardAction } from '@/components/cards/Card2';
import { useLocale } from '@/localization/LocaleContext';
import { ACCESS_POINTS } from '@/shared/liveQA/constants';
import { useLiveQAStatus } from '@/shared/liveQA/useLiveQAStatus';
import { useAuthorizedRoles } from '@/shared/people/roles';
import { useLivePollingStatus } from '@/shared/sessions/useLivePollingStatus';
import type { Guide } from './guide';

/** Returns the buttons for the Q&A and polls of the attendee's current session, or none if several sessions overlap. */
export function useHappeningNowSessionActions(
  sessions: Guide['user']['schedule'],
  eventId: string,
): CardAction[] {
  const { translate } = useLocale();
  const session = sessions.length === 1 ? sessions[0] : undefined;
  const liveQA = useLiveQAStatus(eventId, session?.id ?? '', ACCESS_POINTS.EVENT_GUIDE, !session);
  const polling = useLivePollingStatus(eventId, session?.id ?? '', !session);
  const isModerator = useAuthorizedRoles().canModerate(session?.id);
  if (session?.sessionCheckIn?.checkInRequired && !session.participant) return [];

  const actions: CardAction[] = [];
  if (liveQA) {
    const isOn = liveQA.status === translate('DetailScreen-LiveQA-Happening-Now');
    actions.push({
      icon: 'question_medium',
      text: translate('EventGuideScreen-Ask-Question'),
      badge: isOn ? undefined : { text: liveQA.status },
      onPress: () => liveQA.isActive && liveQA.onPress(),
    });
  }
  if (polling.isEnabled) {
    actions.push({
      icon: 'poll_medium',
      text: translate(
        isModerator ? 'EventGuideScreen-Moderator-Take-The-Poll' : 'EventGuideScreen-Take-The-Poll',
      ),
      onPress: polling.onPress,
    });
  }
  return actions;
}
