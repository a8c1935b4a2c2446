import type { ApolloClient } from '@apollo/client';
import type { EventContextValue } from '@/database/eventDatabase';
import { queryBuilder, quoted } from '@/database/queryBuilder';
import type { StoredDocument } from '@/platform/documents/types';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { getCacheId, isCached } from './cacheEntries';
import type { ResolverDefinition } from './resolverDefinition';

const logger = new Logger('CacheMonitor');

export interface MonitorHandle {
  /** Never rejects. */
  stop: () => Promise<void>;
}

/** Starts to keep cached entities current with the event database. Nothing comes back where that failed. */
export type CacheMonitor = (
  client: ApolloClient,
  context: EventContextValue,
) => Promise<MonitorHandle | undefined>;

/** What a monitor needs to know of an entity type. */
type MonitoredDefinition = Pick<
  ResolverDefinition,
  'gqlType' | 'cbType' | 'subscriptionType' | 'updateCacheWithCBDoc' | 'updateCacheWithId'
>;

/** Every report holds all documents of the type, so this kind is for types with few documents. */
export async function cacheMonitorWithQuery(
  client: ApolloClient,
  context: EventContextValue,
  documentType: string,
  update: (client: ApolloClient, context: EventContextValue, document: StoredDocument) => Promise<void>,
): Promise<MonitorHandle | undefined> {
  const { eventId, eventDatabase } = context;
  const queryId = `${eventId}-${documentType}-cache-monitor`;

  const updateAll = async ({ resultSet }: { resultSet: StoredDocument[] }) => {
    try {
      for (const document of resultSet) await update(client, context, document);
    } catch (failure) {
      logger.error(`Error in Query Subscription for type ${documentType}: ${toError(failure).message}`);
    }
  };
  const logFailedStart = (failure: unknown) =>
    logger.error(
      `Could not subscribe to query on ${eventId} for ${documentType}. ${toError(failure).message}`,
    );

  try {
    const ofType = queryBuilder.expression(`type == ${quoted(documentType)}`);
    const query = queryBuilder.buildQuery().select('*').where(ofType).build();
    eventDatabase.query<StoredDocument>(query, updateAll, queryId).catch(logFailedStart);
  } catch (failure) {
    logFailedStart(failure);
    return undefined;
  }

  return {
    stop: async () => {
      try {
        await eventDatabase.unsubscribeQuery(queryId);
      } catch (failure) {
        const { message } = toError(failure);
        logger.error(`Could not unsubscribe to query on ${eventId} for "${documentType}". ${message}`);
      }
    },
  };
}

/** Touches only what changed. The mapper leads from a document's id to the entity to refresh, if any. */
export async function cacheMonitorWithCBChangeListener(
  client: ApolloClient,
  context: EventContextValue,
  documentType: string,
  update: (client: ApolloClient, environment: string, eventId: string, id: string) => Promise<void>,
  mapId: (id: string) => string | null | undefined | Promise<string | null | undefined>,
): Promise<MonitorHandle | undefined> {
  const { environment, eventId, eventDatabase } = context;
  const regex = `${eventDatabase.getDocPrefix()}::${documentType}::.*`;

  const updateChanged = async ({ changedIds }: { changedIds: string[] }) => {
    try {
      for (const documentId of changedIds) {
        const changed = eventDatabase.getTypeAndIdFromDocId(documentId);
        const id = changed && (await mapId(changed.id));
        if (id) await update(client, environment, eventId, id);
      }
    } catch (failure) {
      logger.error(`Error in EventDocumentChanges Subscription ${regex}: ${toError(failure).message}`);
    }
  };

  try {
    const unsubscribe = await eventDatabase.subscribeToDocumentChanges(
      { type: 'regex', regex },
      updateChanged,
    );
    return {
      stop: async () => {
        try {
          await unsubscribe();
        } catch (failure) {
          const { message } = toError(failure);
          logger.error(`Could not unsubscribe to changes on ${eventId} with "${regex}". ${message}`);
        }
      },
    };
  } catch (failure) {
    logger.error(`Could not subscribe to changes on ${eventId} with "${regex}". ${toError(failure).message}`);
    return undefined;
  }
}

/** Refreshes an entity that is cached. A download brings thousands that no screen has asked for. */
export function refreshCachedEntry({
  gqlType,
  updateCacheWithId,
}: Pick<MonitoredDefinition, 'gqlType' | 'updateCacheWithId'>): MonitoredDefinition['updateCacheWithId'] {
  // Lists still refer to what was evicted, and show it again once it is back.
  const evicted = new Set<string>();
  return async (client, environment, eventId, id) => {
    const cacheId = getCacheId(gqlType, id);
    if (!isCached(client, cacheId) && !evicted.has(cacheId)) return;
    await updateCacheWithId(client, environment, eventId, id);
    if (isCached(client, cacheId)) evicted.delete(cacheId);
    else evicted.add(cacheId);
  };
}

export const subscribeWithQuery = (
  client: ApolloClient,
  context: EventContextValue,
  { cbType = '', updateCacheWithCBDoc }: MonitoredDefinition,
) => cacheMonitorWithQuery(client, context, cbType, updateCacheWithCBDoc);

export function getCacheMonitor(definition: MonitoredDefinition): CacheMonitor {
  const { cbType = '', subscriptionType } = definition;
  switch (subscriptionType) {
    case 'query':
      return (client, context) => subscribeWithQuery(client, context, definition);
    case 'documentChanges':
      return (client, context) =>
        cacheMonitorWithCBChangeListener(client, context, cbType, refreshCachedEntry(definition), (id) => id);
    default:
      logger.warn('Unsupported subscription type');
      return async () => ({ stop: async () => {} });
  }
}

/** Starts the monitors one after another. The returned function stops them all, once all have started. */
export function startCacheMonitors(
  monitors: CacheMonitor[],
  client: ApolloClient,
  context: EventContextValue,
): () => Promise<void> {
  const startAll = async () => {
    const handles: MonitorHandle[] = [];
    for (const start of monitors) {
      const handle = await start(client, context);
      if (handle) handles.push(handle);
    }
    return handles;
  };
  const started = startAll();
  return async () => {
    for (const handle of await started) await handle.stop();
  };
}
