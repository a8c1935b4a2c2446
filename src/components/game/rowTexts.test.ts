import english from '@/localization/catalogues/en-US.json';
import { createTranslate } from '@/localization/translate';
import { formatRank, getAchievementTexts, getGoalTexts } from './rowTexts';

const translate = createTranslate('en-US', english);

test.each([
  [{ max: 5000, completed: 3 }, '3 times'],
  [{ max: 5000, completed: 0 }, undefined],
  [{ max: 10, completed: 0 }, '0/10'],
  [{ max: null, completed: 1 }, '1 time'],
])('the progress of a goal with %j is written as %s', (score, text) => {
  expect(getGoalTexts(score, translate).completionText).toBe(text);
});

test.each([
  [{ completion: 1, pointsEarned: 20, linkEntityType: 'session' as const }, '20 points per session'],
  [{ completion: 0.5, pointsEarned: 20, maxPoints: null }, '20/20+ points'],
  [{ pointsEarned: 20, maxPoints: 50 }, '20/50 points'],
  [{ pointsEarned: null }, undefined],
])('the points of a challenge with %j are written as %s', (score, text) => {
  expect(getAchievementTexts(score, translate).pointsText).toBe(text);
});

test('ranks are written as ordinals', () => {
  expect([1, 3, 11, 22, 0].map(formatRank)).toEqual(['1st', '3rd', '11th', '22nd', '']);
});
