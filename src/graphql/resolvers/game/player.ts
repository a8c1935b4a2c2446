import { AuthManager } from '@/account/authManager';
import type { EventDatabase } from '@/database/eventDatabase';
import { getPlayers } from '@/database/game/gameQueries';
import { getConfig } from '@/services/configuration';
import { toError } from '@/services/errors';
import { ClientError, fetchInTime } from '@/services/http';
import { Logger } from '@/services/logging/logger';
import { getModel, syncGatewayFields } from '../../models';
import { PLAYER_FRAGMENT } from '../../operations/game';
import type { ResolverModule } from '../../resolverContext';
import { createResolverDefinition } from '../../resolverDefinition';
import { getEventGame, NEVER_RECALCULATED } from './game';

interface PlayerDocument {
  id: string;
  attendeeId: string;
  eventId: string;
  /** Missing for somebody who has never joined. */
  leaderboardOptOut?: boolean | null;
  lastRecalcTs?: string | null;
}

type User = { id: string; attendeeId?: string | null };

const logger = new Logger('gqlPlayerResolver');

/** What the game's service knows of the attendee. Never asked without a login. */
async function fetchPlayer({ environment, eventId }: EventDatabase, attendeeId: string) {
  try {
    const login = await AuthManager.getInstance().getTokenHeaders(eventId, environment);
    if (!login.Authorization) return null;
    const { url } = getConfig(environment).gamificationService;
    const response = await fetchInTime(`${url}/players/${encodeURIComponent(attendeeId)}?isExternalId=true`, {
      headers: { ...login, Environment: environment, 'Source-System': 'CORE' },
      cache: 'no-cache',
    });
    if (response.status === 404) return null;
    if (!response.ok) throw new ClientError(`Status ${response.status}`, response);
    return (await response.json()) as Partial<PlayerDocument> | null;
  } catch (failure) {
    logger.error('Error retrieving player via API', toError(failure).message);
    return null;
  }
}

/** For a player whose document replication hasn't brought yet. */
async function storeRemotePlayer(eventDatabase: EventDatabase, attendeeId: string, lastRecalcTs: string) {
  const { id, leaderboardOptOut } = (await fetchPlayer(eventDatabase, attendeeId)) ?? {};
  if (!id) return null;
  const { environment, eventId } = eventDatabase;
  try {
    return await eventDatabase.updateDocument('Player', id, {
      id,
      attendeeId,
      eventId,
      leaderboardOptOut,
      lastRecalcTs,
      goalsProgress: [],
      playerAchievements: [],
      channels: [{ channel: `${environment.toLowerCase()}::tarnel-data-service::player::${id}` }],
      localDocument: true,
      localModificationTimestamp: Date.now(),
    });
  } catch (failure) {
    logger.error('Error when creating player doc from API response!', toError(failure).message);
    return null;
  }
}

export const playerResolverDefinition = createResolverDefinition({
  gqlType: 'Player',
  cbType: 'Player',
  fragment: PLAYER_FRAGMENT,
  subscriptionType: 'documentChanges',
  logger,
  getEventIdAndIdFromResolverArgs: ({ id, attendeeId }: User) => ({ eventId: id, id: attendeeId }),
  loadFromRemote: async (_eventId, attendeeId, { eventDatabase }): Promise<PlayerDocument | null> => {
    const [players, game] = await Promise.all([
      getPlayers(eventDatabase, { attendeeIds: { data: [attendeeId] } }),
      getEventGame(eventDatabase),
    ]);
    const player = players[0] as PlayerDocument | undefined;
    const lastRecalcTs = game?.lastRecalcTs || NEVER_RECALCULATED;
    return player ? { ...player, lastRecalcTs } : storeRemotePlayer(eventDatabase, attendeeId, lastRecalcTs);
  },
  getDataFromRemoteResponse: (player) =>
    getModel(player, { leaderboardOptOut: null, lastRecalcTs: null }, 'Player', syncGatewayFields),
});

const { resolver } = playerResolverDefinition;

const playerResolver: typeof resolver = async (user, ...call) =>
  user.attendeeId ? resolver(user, ...call) : null;

export const playerResolvers: ResolverModule = { User: { player: playerResolver } };
