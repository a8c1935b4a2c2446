import { openDemoEvent, removeDemoEvent } from '@/testing/testDatabase';
import { createFernlight } from '../../../sandbox/events/fernlight';
import { fernlightId as id } from '../../../sandbox/events/fernlight/forum';
import type { EventDatabase } from '../eventDatabase';
import * as GameQueries from './gameQueries';

const event = createFernlight({ now: new Date('2026-05-18T10:15:00.000Z'), origin: 'http://localhost' });
const game = id('game', 'lanterns');
const curious = id('challenge', 'curious');
const nora = id('attendee', 'nora');
const finn = id('attendee', 'finn');
const noraPlays = id('player', 'nora');
const later = '2026-05-19T00:00:00.000Z';
const HOSTILE = '" OR type != "';

let database: EventDatabase;
beforeAll(async () => {
  database = await openDemoEvent(event, undefined, [
    { type: 'Game', id: 'second', name: 'Second round', updatedAt: later },
    { type: 'Player', id: 'left', attendeeId: nora, leaderboardOptOut: true, updatedAt: later },
    { type: 'PlayerAchievement', id: 'begun', playerId: noraPlays, achievementId: 'other', level: 0 },
    { type: 'PointsAwarded', id: 'bonus', gameId: game, attendeeId: nora, achievementId: curious, points: 5 },
    { type: 'Leaderboard', id: game, players: [] },
  ]);
});
afterAll(() => removeDemoEvent(database));

test('the latest games and player records come first', async () => {
  expect((await GameQueries.getGames(database)).map(({ name }) => name)).toEqual([
    'Second round',
    'Lanterns',
  ]);
  const players = await GameQueries.getPlayers(database, { attendeeIds: { data: [nora] } });
  expect(players.map((player) => player.id)).toEqual(['left', noraPlays]);
  expect(await GameQueries.getLeaderboard(database, game)).toMatchObject({ players: [] });
});

test.each([
  ['all players', () => GameQueries.getPlayers(database), 10],
  ['players on the leaderboard', () => GameQueries.getPlayers(database, { leaderboardOptOut: false }), 8],
  [
    'players of two attendees',
    () => GameQueries.getPlayers(database, { attendeeIds: { data: [nora, finn] } }),
    3,
  ],
  ['players of no attendees', () => GameQueries.getPlayers(database, { attendeeIds: { data: [] } }), 0],
  ['challenges', () => GameQueries.getAchievements(database, game), 4],
  ['one challenge', () => GameQueries.getAchievements(database, game, { achievementIds: [curious] }), 1],
  ['no challenges', () => GameQueries.getAchievements(database, game, { achievementIds: [] }), 0],
  ['goals', () => GameQueries.getGoals(database, curious), 3],
  ['a hostile challenge', () => GameQueries.getGoals(database, HOSTILE), 0],
  ['points', () => GameQueries.getPointsAwarded(database, game, nora), 9],
  ['void points', () => GameQueries.getPointsAwarded(database, game, nora, { lastRecalcTs: later }), 0],
  [
    'points for a challenge',
    () => GameQueries.getPointsAwarded(database, game, nora, { achievementIds: [curious] }),
    1,
  ],
  ['started challenges', () => GameQueries.getPlayerAchievements(database, { playerId: noraPlays }), 2],
  [
    'completed challenges',
    () => GameQueries.getPlayerAchievements(database, { playerId: noraPlays, completed: true }),
    1,
  ],
  ['progress', () => GameQueries.getPlayerGoalsProgress(database, noraPlays), 8],
])('the query for %s returns no other documents', async (_, read, count) => {
  expect(await read()).toHaveLength(count);
});

test('a query without a required id throws an error', async () => {
  await expect(GameQueries.getPointsAwarded(database, game, '')).rejects.toThrow(
    'Missing parameter attendeeId in getPointsAwarded query',
  );
  await expect(GameQueries.getGoals(database, '')).rejects.toThrow(
    'Missing parameter achievementId in getGoals query',
  );
});
