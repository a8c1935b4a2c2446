import { createMessageFormatter } from '@/localization/messageFormat';
import type { Translate } from '@/localization/translate';

const LINKS = {
  session: { points: 'AchievementGoal-PointsSession', link: 'AchievementGoal-ViewSessions' },
  exhibitor: { points: 'AchievementGoal-PointsExhibitor', link: 'AchievementGoal-ViewExhibitors' },
  survey: { points: 'AchievementGoal-PointsSurvey', link: 'AchievementGoal-ViewSurveys' },
} as const;

type LinkEntityType = keyof typeof LINKS;

/** The value of `max` with which the platform marks a goal without a limit. */
const UNLIMITED = 5000;

const describePoints = (translate: Translate, points: number, type?: LinkEntityType) =>
  translate(type ? LINKS[type].points : 'AchievementGoal-Points', { points });

export interface AchievementScore {
  linkEntityType?: LinkEntityType;
  completion?: number;
  /** Null where it isn't known. */
  pointsEarned?: number | null;
  /** Null where there is no maximum. */
  maxPoints?: number | null;
  /** How often the challenge was completed. */
  level?: number | null;
}

function describeEarned(score: AchievementScore, translate: Translate) {
  const { linkEntityType, completion, pointsEarned = 0, maxPoints = 0 } = score;
  if (pointsEarned === null) return undefined;
  if (completion === 1) return describePoints(translate, pointsEarned, linkEntityType);
  return maxPoints === null
    ? translate('GameCenter-PointsCount-NoMax', { pointsEarned })
    : translate('GameCenter-PointsCount', { pointsEarned, maxPoints });
}

export function getAchievementTexts(score: AchievementScore, translate: Translate) {
  const level = score.level ?? 0;
  return {
    pointsText: describeEarned(score, translate),
    completionText: level > 0 ? translate('Achievement-Completion-Text', { level }) : undefined,
  };
}

export interface GoalScore {
  linkEntityType?: LinkEntityType;
  points?: number | null;
  /** How often the player has done what the goal asks for. */
  completed?: number;
  max?: number | null;
}

function describeCount({ completed = 0, max }: GoalScore, translate: Translate) {
  if (typeof max === 'number' && max !== UNLIMITED) {
    return translate('AchievementGoal-CompletionRatio', { completed, max });
  }
  return completed > 0 ? translate('AchievementGoal-CompletionTimes', { completed }) : undefined;
}

export const getGoalTexts = (score: GoalScore, translate: Translate) => ({
  pointsText: describePoints(translate, score.points ?? 0, score.linkEntityType),
  linkText: score.linkEntityType && translate(LINKS[score.linkEntityType].link),
  completionText: describeCount(score, translate),
});

const ORDINAL = '{rank, selectordinal, one{#st} two{#nd} few{#rd} other{#th}}';

/** Returns the rank as an English ordinal, such as "1st" or "22nd". Returns an empty text without a rank. */
export const formatRank = (rank?: number | null): string =>
  rank ? createMessageFormatter(ORDINAL, 'en-US', { rank }) : '';
