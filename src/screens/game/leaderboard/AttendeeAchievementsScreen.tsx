import { EmptyBody } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { useQuery } from '@/graphql/client';
import { ATTENDEE_FRAGMENT } from '@/graphql/operations/attendeeProfiles';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { localGql } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useEventId } from '@/shared/event/useEventId';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { isCurrentUserVisible } from '@/shared/people/attendeeProfile';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogError } from '@/shared/tracking/useLogError';
import { GameLoginPrompt } from '../GameLoginPrompt';
import { AttendeeAchievementsScreenView } from './AttendeeAchievementsScreenView';

const GET_ATTENDEE_RECORD = localGql(
  `query getAttendeeGameRecord($eventId: ID!, $attendeeId: ID!, $locale: String) {
    event(eventId: $eventId) @client(always: true) {
      appConfig @client { id settings }
      attendee(id: $attendeeId, locale: $locale) @client { ...AttendeeFields }
    }
  }`,
  [ATTENDEE_FRAGMENT],
);

const logger = new Logger('AttendeeAchievementsScreen');

function AttendeeAchievements() {
  const eventId = useEventId();
  const { attendeeId } = useNavigationParams('AttendeeAchievements');
  const { locale, translate } = useLocale();
  const query = useQuery(GET_ATTENDEE_RECORD, {
    variables: { eventId, attendeeId, locale },
    fetchPolicy: 'no-cache',
  });
  useRefetch(query.refetch, query.loading);
  useLogError(logger, `Error loading attendee achievements of ${attendeeId} in ${eventId}`, query.error);

  const { attendee, appConfig } = query.data?.event ?? {};
  const isVisible = isCurrentUserVisible(
    attendee?.profileVisibility,
    appConfig?.settings?.defaultProfileVisibility === true,
  );
  const shown = isVisible || attendee?.isCurrentUser ? attendee : undefined;
  // Attendees opt out of the game to disappear from the leaderboard, so their rank and points are hidden here, too.
  const player = shown?.attendeePlayer?.leaderboardOptOut ? undefined : shown?.attendeePlayer;
  const completed = (player?.progress ?? [])
    .filter(({ level, fractionCompleted }) => level || fractionCompleted === 1)
    .map((progress) => ({
      id: progress.achievementId,
      name: progress.achievementName,
      sticker: progress.stickerName,
      pointsEarned: progress.totalPoints,
      level: progress.level,
      completion: 1,
    }));

  return (
    <LoadableScreen
      state={toLoadable(query, () => shown)}
      title={
        shown
          ? translate('GameCenter-PersonalizedHeaderTitle', { name: shown.firstName })
          : translate('GameCenter-HeaderTitle')
      }
    >
      {(attendee, bindings) =>
        attendee ? (
          <AttendeeAchievementsScreenView
            {...bindings}
            attendee={attendee}
            achievements={completed}
            points={player?.totalScore ?? 0}
            rank={player?.rank}
            onRefresh={() => query.refetch()}
          />
        ) : (
          <EmptyBody
            {...bindings}
            illustrationKey="locked_placeholder"
            title={translate('AttendeeScreen-Hidden-HeaderText')}
            subtitle={translate('AttendeeScreen-Hidden-BodyText')}
            testID="attendeedetail-empty-state"
          />
        )
      }
    </LoadableScreen>
  );
}

export const AttendeeAchievementsScreen = withAccessCheck(
  AttendeeAchievements,
  'LockedAttendees',
  GameLoginPrompt,
);
