import { keyFromData } from '@/localization/textKey';
import type { Translate } from '@/localization/translate';

export const GamePlayerStates = Object.freeze({
  ACTIVE: 'active',
  INACTIVE: 'inactive',
  UNDEFINED: 'undefined',
} as const);

export type PlayerState = (typeof GamePlayerStates)[keyof typeof GamePlayerStates];

/** Most fields are optional, since each screen queries only those that it needs. */
interface Goal {
  id: string;
  name?: string | null;
  /** Points for each time that the goal is met. */
  points?: number | null;
  /** The number of times that the goal has to be met to be complete. */
  min?: number | null;
  /** The number of times that the goal earns points. */
  max?: number | null;
  taxonomyId?: string | null;
  pointsAwardedTotal?: number;
}

export interface Achievement {
  id: string;
  name?: string | null;
  icon?: string | null;
  goals?: readonly Goal[];
  pointsAwardedTotal?: number;
}

export type GoalsProgress = readonly { goalId: string; count?: number | null }[];

const countOf = (goal: Goal, progress: GoalsProgress) =>
  progress.filter(({ goalId }) => goalId === goal.id).pop()?.count ?? 0;

export const sum = (numbers: readonly number[]): number => numbers.reduce((total, each) => total + each, 0);

export function getPlayerState(player?: { leaderboardOptOut?: boolean | null } | null): PlayerState {
  if (!player) return GamePlayerStates.UNDEFINED;
  return player.leaderboardOptOut ? GamePlayerStates.INACTIVE : GamePlayerStates.ACTIVE;
}

export function getGoalCompletion(goal: Pick<Goal, 'min'>, count = 0): number {
  const min = goal.min ?? 0;
  if (count >= min) return 1;
  return min > 0 ? count / min : 0;
}

const isComplete = (goal: Goal, progress: GoalsProgress) =>
  getGoalCompletion(goal, countOf(goal, progress)) === 1;

/** Returns the share of complete goals, from 0 to 1. Goals in progress don't count. */
export const getAchievementCompletion = (goals: readonly Goal[] = [], progress: GoalsProgress = []): number =>
  goals.length && goals.filter((goal) => isComplete(goal, progress)).length / goals.length;

const getGoalMaxPoints = ({ max, points }: Goal) => (typeof max === 'number' ? max * (points ?? 0) : null);

/** Returns null if any of the goals has no `max`. */
export function getAchievementMaxPoints(goals: readonly Goal[] = []): number | null {
  const maxima = goals.map(getGoalMaxPoints);
  return maxima.every((maximum) => maximum !== null) ? sum(maxima) : null;
}

const getPointsFromGoals = (goals: readonly Goal[] = []) =>
  sum(goals.map((goal) => goal.pointsAwardedTotal ?? 0));

/** Returns the points earned with the challenge itself and with its goals. */
export const getAchievementPoints = ({ pointsAwardedTotal = 0, goals }: Achievement): number =>
  pointsAwardedTotal + getPointsFromGoals(goals);

export const getGoalsWithProgress = (
  goals: readonly Goal[],
  progress: GoalsProgress,
  isAchievementCompleted = false,
) =>
  goals.map((goal) => {
    const completed = countOf(goal, progress);
    return {
      ...goal,
      completed,
      completion: isAchievementCompleted ? 1 : getGoalCompletion(goal, completed),
    };
  });

export type TopGoal = Goal & { achievementName?: string | null; achievementSticker?: string | null };

function byWorth(one: TopGoal, other: TopGoal): number {
  const [name = '', otherName = ''] = [one, other].map((goal) => goal.achievementName?.toLowerCase());
  return (other.points ?? 0) - (one.points ?? 0) || Number(name > otherName) - Number(name < otherName);
}

/** Returns the goal with the most points, and the best one with another `taxonomyId`. */
function selectTopGoals(goals: readonly TopGoal[]): TopGoal[] {
  const [best, ...others] = [...goals].sort(byWorth);
  if (!best) return [];
  const second = others.find(({ taxonomyId }) => (taxonomyId ?? null) !== (best.taxonomyId ?? null));
  return second ? [best, second] : [best];
}

const getGoalsToDisplay = (
  progress: GoalsProgress,
  achievements: readonly Achievement[],
  translate: Translate,
) =>
  selectTopGoals(
    achievements.flatMap(({ name: achievementName, icon: achievementSticker, goals = [] }) =>
      goals
        .filter((goal) => isComplete(goal, progress))
        .map((goal) => ({
          ...goal,
          name: goal.name && translate(keyFromData(goal.name)),
          achievementName,
          achievementSticker,
        })),
    ),
  );

/** Returns no goals and a score of 0 for attendees who have made no progress on any goal. */
export function getTopGoalsAndTotalScore(
  progress: GoalsProgress,
  achievements: readonly Achievement[],
  translate: Translate,
) {
  if (progress.length === 0) return { topGoals: [], totalScore: 0 };
  return {
    topGoals: getGoalsToDisplay(progress, achievements, translate),
    totalScore: sum(achievements.map(getAchievementPoints)),
  };
}
