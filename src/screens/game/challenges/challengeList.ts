import {
  type Achievement,
  type GoalsProgress,
  getAchievementCompletion,
  getAchievementMaxPoints,
  getAchievementPoints,
} from '../scoring';

interface Player {
  goalsProgress: GoalsProgress;
  playerAchievements: readonly { achievementId: string; level: number | null }[];
}

export function toListEntry(achievement: Achievement, player?: Player | null) {
  const { id, icon, goals, pointsAwardedTotal } = achievement;
  const level = player?.playerAchievements.find(({ achievementId }) => achievementId === id)?.level;
  return {
    ...achievement,
    sticker: icon,
    // `pointsAwardedTotal` is undefined if the challenge was read from the event instead of the player.
    pointsEarned: pointsAwardedTotal === undefined ? null : getAchievementPoints(achievement),
    completion: level ? 1 : getAchievementCompletion(goals, player?.goalsProgress),
    maxPoints: getAchievementMaxPoints(goals),
    level,
  };
}

type Entry = Pick<Achievement, 'goals'> & { completion: number };

/**
 * Sorts by completion, the least complete challenges first. At equal completion, those with the most goals come first.
 */
export const sortAchievements = <Each extends Entry>(entries: readonly Each[]): Each[] =>
  [...entries].sort(
    (one, other) =>
      one.completion - other.completion || (other.goals?.length ?? 0) - (one.goals?.length ?? 0),
  );

export const ACHIEVEMENT_FILTERS = [
  { key: 'all', label: 'AchievementsScreen-Filter-All', keeps: () => true },
  { key: 'completed', label: 'AchievementsScreen-Filter-Completed', keeps: (done: number) => done === 1 },
  {
    key: 'inProgress',
    label: 'AchievementsScreen-Filter-inProgress',
    keeps: (done: number) => done > 0 && done < 1,
  },
  { key: 'notStarted', label: 'AchievementsScreen-Filter-notStarted', keeps: (done: number) => done === 0 },
] as const;

export type AchievementFilter = (typeof ACHIEVEMENT_FILTERS)[number];

export const filterAchievements = <Each extends Entry>(
  entries: readonly Each[],
  { keeps }: AchievementFilter,
): Each[] => entries.filter(({ completion }) => keeps(completion));
