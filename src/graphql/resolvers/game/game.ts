import { getCustomObjectTexts } from '@/database/content/translatedContent';
import type { EventDatabase } from '@/database/eventDatabase';
import { getGames } from '@/database/game/gameQueries';
import { overrideGame } from '@/localization/translationsOverrides/gameOverrides';
import type { ResultOf } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { getFieldCacheMonitor } from '../../cacheMonitors';
import { getModel, syncGatewayFields } from '../../models';
import { GAME_FRAGMENT } from '../../operations/game';
import type { ResolverModule } from '../../resolverContext';
import { createResolverDefinition } from '../../resolverDefinition';

type GameDocument = Partial<ResultOf<typeof GAME_FRAGMENT>> & { id: string; eventId: string };

/** The `lastRecalcTs` of a game that has never counted its scores anew. */
export const NEVER_RECALCULATED = '1970-01-01T00:00:00.000Z';

const DEFAULTS = {
  name: null,
  description: null,
  icon: null,
  rules: null,
  validStart: null,
  validEnd: null,
  lastRecalcTs: NEVER_RECALCULATED,
};

/** Of several games, the one that was changed last counts, whatever its dates. */
export const getEventGame = async (database: EventDatabase) =>
  (await getGames(database))[0] as GameDocument | undefined;

export const gameResolverDefinition = createResolverDefinition({
  gqlType: 'Game',
  cbType: 'Game',
  fragment: GAME_FRAGMENT,
  subscriptionType: 'documentChanges',
  logger: new Logger('gqlGameResolver'),
  getEventIdAndIdFromResolverArgs: ({ id }: { id: string }, { locale }: { locale?: string }) => ({
    eventId: id,
    id,
    locale,
  }),
  loadFromRemote: async (_eventId, _id, { eventDatabase }, locale) => {
    const game = await getEventGame(eventDatabase);
    return game && overrideGame(game, await getCustomObjectTexts(eventDatabase, locale));
  },
  getDataFromRemoteResponse: (game) => getModel(game, DEFAULTS, 'Game', syncGatewayFields),
});

export const gameResolvers: ResolverModule = {
  Event: { game: gameResolverDefinition.resolver },
  // A change can make another game the event's.
  monitors: [getFieldCacheMonitor({ Event: ['game'] }, 'Game', 'PlexaCustomObjects', 'SelectedLocale')],
};
