import { publicChannel } from '../../documents';
import { guidOf } from '../../events/ids';
import type { Connection, DemoAttendee, DemoEvent } from '../../events/types';
import type { Login } from '../../logins';
import type { World } from '../../world';

/** What people are known by to each other; it differs from the attendee's id. */
export function contactIdOf({ id }: DemoAttendee): string {
  return guidOf('contact', id);
}

export function findByContactId({ attendees }: DemoEvent, contactId: string): DemoAttendee | undefined {
  return attendees.find((attendee) => contactIdOf(attendee) === contactId);
}

export function findConnection(
  event: DemoEvent,
  one: DemoAttendee,
  other: DemoAttendee,
): Connection | undefined {
  return event.connections?.find(
    ({ from, to }) => (from === one.id && to === other.id) || (from === other.id && to === one.id),
  );
}

function describeConnection(event: DemoEvent, viewer: DemoAttendee, other: DemoAttendee) {
  const connection = findConnection(event, viewer, other);
  if (!connection) return 'NOT_CONNECTED';
  if (connection.state === 'connected') return 'CONNECTED';
  // Who was turned down is not told.
  if (connection.from === viewer.id) return 'AWAITING_RESPONSE';
  return connection.state === 'declined' ? 'DECLINED' : 'PENDING';
}

/** An attendee as the logged-in one sees them. */
export function describeAttendee(world: World, { event, attendee: viewer }: Login, attendee: DemoAttendee) {
  const { email, isGuest = false, isCheckedIn = false, segmentIds = [], answers = {}, ...person } = attendee;
  return {
    ...person,
    contactId: contactIdOf(attendee),
    email: attendee === viewer ? email : null,
    guest: isGuest,
    checkedIn: isCheckedIn,
    attendeeSegmentIds: segmentIds,
    connectionStatus: attendee === viewer ? null : describeConnection(event, viewer, attendee),
    answers: (event.profileQuestions ?? []).map(({ id, name }, index) => ({
      questionId: id,
      filterName: name,
      filterOrder: index + 1,
      value: answers[id] ?? [],
    })),
    player: () => describePlayer(world, event, attendee.id),
  };
}

interface GameDocument {
  id: string;
  attendeeId: string;
  achievementId: string;
  goalId: string;
  name: string;
  icon: string;
  min: number;
  count: number;
  points: number;
  level: number;
  leaderboardOptOut: boolean;
}

function describePlayer({ documents }: World, event: DemoEvent, attendeeId: string) {
  const list = (type: string) => documents.list(type, [publicChannel(event)]) as unknown as GameDocument[];
  const points = list('PointsAwarded');
  const scoreOf = (id: string) => sum(points.filter((award) => award.attendeeId === id));

  const players = list('Player');
  const player = players.find((candidate) => candidate.attendeeId === attendeeId);
  if (!player) return null;

  const totalScore = scoreOf(attendeeId);
  const counts = list('PlayerGoalsProgress').filter((progress) => progress.attendeeId === attendeeId);
  const completed = list('PlayerAchievement').filter((achievement) => achievement.attendeeId === attendeeId);
  const goals = list('Goal');

  return {
    id: player.id,
    leaderboardOptOut: player.leaderboardOptOut,
    totalScore,
    rank: players.filter((other) => scoreOf(other.attendeeId) > totalScore).length + 1,
    progress: list('Achievement').map(({ id, name, icon }) => {
      const own = points.filter((award) => award.attendeeId === attendeeId && award.achievementId === id);
      const goalProgress = goals
        .filter((goal) => goal.achievementId === id)
        .map((goal) => {
          const count = counts.find(({ goalId }) => goalId === goal.id)?.count ?? 0;
          return {
            goalId: goal.id,
            count,
            points: sum(own.filter(({ goalId }) => goalId === goal.id)),
            fractionCompleted: Math.min(1, count / goal.min),
          };
        });
      return {
        achievementId: id,
        achievementName: name,
        stickerName: icon,
        level: completed.find(({ achievementId }) => achievementId === id)?.level ?? 0,
        totalPoints: sum(own),
        fractionCompleted:
          goalProgress.filter((goal) => goal.fractionCompleted === 1).length / goalProgress.length,
        goalProgress,
      };
    }),
  };
}

const sum = (awards: { points: number }[]) => awards.reduce((total, { points }) => total + points, 0);
