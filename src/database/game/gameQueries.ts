import type { Expression } from '@/platform/documentDatabase';
import type { StoredDocument } from '@/platform/documentDatabase/types';
import { Logger } from '@/services/logging/logger';
import { allOf, compare, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { logAndRethrow } from '../logAndRethrow';
import { exprKeyInArray, selectDocuments } from '../queryBuilder';

const logger = new Logger('Gamification Database Queries');

/** Returns the event's games, the latest first. */
export const getGames = (database: EventDatabase): Promise<StoredDocument[]> =>
  logAndRethrow(
    read(database, equals('type', 'Game'), 'updatedAt'),
    logger,
    `getGames: Error retrieving games for ${database.eventId}`,
  );

export interface PlayerFilters {
  leaderboardOptOut?: boolean;
  attendeeIds?: { data?: string[] };
}

/** Returns the players of the event's games, the latest first. */
export async function getPlayers(
  database: EventDatabase,
  filters: PlayerFilters = {},
): Promise<StoredDocument[]> {
  const { leaderboardOptOut, attendeeIds } = filters;
  if (attendeeIds && !attendeeIds.data?.length) return [];
  const filter = allOf(
    equals('type', 'Player'),
    leaderboardOptOut !== undefined && equals('leaderboardOptOut', leaderboardOptOut),
    attendeeIds?.data && exprKeyInArray('attendeeId', attendeeIds.data),
  );
  return logAndRethrow(
    read(database, filter, 'updatedAt'),
    logger,
    `getPlayers: Error retrieving players for ${database.eventId}`,
    filters,
  );
}

export async function getAchievements(
  database: EventDatabase,
  gameId: string,
  params: { achievementIds?: string[] } = {},
): Promise<StoredDocument[]> {
  requireParameters('getAchievements', { gameId });
  const { achievementIds } = params;
  if (achievementIds && !achievementIds.length) return [];
  const filter = allOf(
    equals('type', 'Achievement'),
    equals('gameId', gameId),
    achievementIds && exprKeyInArray('id', achievementIds),
  );
  return logAndRethrow(read(database, filter), logger, 'getAchievements: Error retrieving achievements', {
    eventId: database.eventId,
    gameId,
    params,
  });
}

export interface PointsFilters {
  achievementId?: string;
  goalId?: string;
  achievementIds?: string[];
  /** When the game last recalculated all points. Older points are void. */
  lastRecalcTs?: string | null;
}

export async function getPointsAwarded(
  database: EventDatabase,
  gameId: string,
  attendeeId: string,
  params: PointsFilters = {},
): Promise<StoredDocument[]> {
  requireParameters('getPointsAwarded', { gameId, attendeeId });
  const { achievementId, goalId, achievementIds, lastRecalcTs } = params;
  if (achievementIds && !achievementIds.length) return [];
  const filter = allOf(
    equals('type', 'PointsAwarded'),
    equals('gameId', gameId),
    equals('attendeeId', attendeeId),
    lastRecalcTs && compare('ts', '>=', lastRecalcTs),
    achievementId && equals('achievementId', achievementId),
    goalId && equals('goalId', goalId),
    achievementIds && exprKeyInArray('achievementId', achievementIds),
  );
  return logAndRethrow(read(database, filter), logger, 'getPointsAwarded: Error retrieving points awarded', {
    eventId: database.eventId,
    gameId,
    attendeeId,
    params,
  });
}

export async function getPlayerAchievements(
  database: EventDatabase,
  {
    playerId,
    completed,
    achievementId,
    lastRecalcTs,
  }: { playerId?: string; completed?: true; achievementId?: string; lastRecalcTs?: string | null },
): Promise<StoredDocument[]> {
  const filter = allOf(
    equals('type', 'PlayerAchievement'),
    playerId && equals('playerId', playerId),
    completed && compare('level', '>', 0),
    achievementId && equals('achievementId', achievementId),
    lastRecalcTs && compare('updatedAt', '>=', lastRecalcTs),
  );
  return logAndRethrow(
    read(database, filter),
    logger,
    'getPlayerAchievements: Error retrieving player achievements',
    { eventId: database.eventId, playerId },
  );
}

export async function getGoals(database: EventDatabase, achievementId: string): Promise<StoredDocument[]> {
  requireParameters('getGoals', { achievementId });
  const filter = allOf(equals('type', 'Goal'), equals('achievementId', achievementId));
  return logAndRethrow(read(database, filter), logger, 'getGoals: Error retrieving goals', {
    eventId: database.eventId,
    achievementId,
  });
}

export async function getPlayerGoalsProgress(
  database: EventDatabase,
  playerId: string,
  lastRecalcTs?: string | null,
): Promise<StoredDocument[]> {
  requireParameters('getPlayerGoalsProgress', { playerId });
  const filter = allOf(
    equals('type', 'PlayerGoalsProgress'),
    equals('playerId', playerId),
    lastRecalcTs && compare('updatedAt', '>=', lastRecalcTs),
  );
  return logAndRethrow(
    read(database, filter),
    logger,
    "getPlayerGoalsProgress: Error retrieving player's goal progress",
    { eventId: database.eventId, playerId },
  );
}

export async function getLeaderboard(
  database: EventDatabase,
  gameId: string,
): Promise<StoredDocument | undefined> {
  requireParameters('getLeaderboard', { gameId });
  return logAndRethrow(
    database.getDocument('Leaderboard', gameId),
    logger,
    "getLeaderboard: Error retrieving game's leaderboard",
    { eventId: database.eventId, gameId },
  );
}

/** Returns the matching documents. With `latestBy`, a date field, the latest come first. */
function read(database: EventDatabase, filter: Expression, latestBy?: string): Promise<StoredDocument[]> {
  const query = selectDocuments(filter).limit(10_000);
  if (latestBy) query.orderBy(latestBy, 'DESC');
  return database.query(query.build());
}

/** Throws an error that names the parameter if a required one is missing. */
function requireParameters(operation: string, parameters: Record<string, string>): void {
  const missing = Object.keys(parameters).find((name) => !parameters[name]);
  if (missing) throw new Error(`Missing parameter ${missing} in ${operation} query`);
}
