import {
  ACHIEVEMENT_FILTERS,
  filterAchievements,
  sortAchievements,
  toListEntry,
} from './challenges/challengeList';
import {
  getAchievementCompletion,
  getAchievementMaxPoints,
  getGoalCompletion,
  getTopGoalsAndTotalScore,
} from './scoring';

const asItIs = (key: string) => key;

test.each([
  [3, 1, 1 / 3],
  [3, 7, 1],
  [0, 0, 1],
  [null, 0, 1],
])('a goal of %s, met %s times, is %s complete', (min, count, completion) => {
  expect(getGoalCompletion({ min }, count)).toBe(completion);
});

test("a challenge's completion is its share of complete goals, and its maximum points need a limit for each goal", () => {
  const goals = [
    { id: 'a', min: 1, max: 2, points: 10 },
    { id: 'b', min: 2, max: 1, points: 5 },
  ];
  const progress = goals.map(({ id }) => ({ goalId: id, count: 1 }));
  expect([goals, []].map((each) => getAchievementCompletion(each, progress))).toEqual([0.5, 0]);
  expect([goals, [...goals, { id: 'c' }], []].map(getAchievementMaxPoints)).toEqual([25, null, 0]);
});

test('the two top goals have different taxonomies, and attendees without progress have no goals or points', () => {
  const challenge = (name: string, points: number, taxonomyId: string) => ({
    id: name,
    name,
    pointsAwardedTotal: 1,
    goals: [{ id: name, min: 1, points, taxonomyId, pointsAwardedTotal: points }],
  });
  const challenges = [challenge('Cake', 5, 'B'), challenge('Booth', 10, 'A'), challenge('apple', 10, 'A')];
  const progress = challenges.map(({ id }) => ({ goalId: id, count: 1 }));
  expect(getTopGoalsAndTotalScore(progress, challenges, asItIs)).toMatchObject({
    topGoals: [{ id: 'apple' }, { id: 'Cake' }],
    totalScore: 28,
  });
  expect(getTopGoalsAndTotalScore([], challenges, asItIs)).toEqual({ topGoals: [], totalScore: 0 });
});

test('challenges are sorted and filtered by completion', () => {
  const player = {
    goalsProgress: [{ goalId: 'met', count: 1 }],
    playerAchievements: [{ achievementId: 'won', level: 2 }],
  };
  const goalsOf = {
    won: ['open'],
    short: ['met', 'open'],
    fresh: ['open'],
    long: ['met', 'met', 'open', 'open'],
  };
  const entries = sortAchievements(
    Object.entries(goalsOf).map(([id, goals]) =>
      toListEntry({ id, goals: goals.map((id) => ({ id, min: 1 })) }, player),
    ),
  );
  expect(
    ACHIEVEMENT_FILTERS.map((filter) => filterAchievements(entries, filter).map(({ id }) => id)),
  ).toEqual([['fresh', 'long', 'short', 'won'], ['won'], ['long', 'short'], ['fresh']]);
});
