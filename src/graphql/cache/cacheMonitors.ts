import type { ApolloClient } from '@apollo/client';
import type { EventContextValue } from '@/database/eventDatabase';
import { queryBuilder, quoted } from '@/database/queryBuilder';
import type { StoredDocument } from '@/platform/documents/types';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import type { CacheMonitor, MonitorHandle } from '../answering/resolverContext';
import type { ResolverDefinition } from '../answering/resolverDefinition';
import { updateBehindAnswers } from './answersUnderWay';
import { evictFieldsOfTypes, getCachedEntries, getCacheId, hasNullField, isCached } from './cacheEntries';

const logger = new Logger('CacheMonitor');

/** What a monitor needs to know of an entity type. */
type MonitoredDefinition = Pick<
  ResolverDefinition,
  | 'gqlType'
  | 'cbType'
  | 'queryDataLocators'
  | 'subscriptionType'
  | 'updateCacheWithCBDoc'
  | 'updateCacheWithIds'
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
  let latest: StoredDocument[] = [];

  const updateAll = async ({ resultSet }: { resultSet: StoredDocument[] }) => {
    latest = resultSet;
    try {
      await updateBehindAnswers(client.cache, async () => {
        for (const document of resultSet) if (resultSet === latest) await update(client, context, document);
      });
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
      latest = [];
      try {
        await eventDatabase.unsubscribeQuery(queryId);
      } catch (failure) {
        const { message } = toError(failure);
        logger.error(`Could not unsubscribe to query on ${eventId} for "${documentType}". ${message}`);
      }
    },
  };
}

/** Leads from the id of a changed document to the entity to refresh, if any. */
type IdMapper = (id: string) => string | null | undefined | Promise<string | null | undefined>;

/** Touches only what changed. The update is called once for each report, with all of its entities. */
export async function cacheMonitorWithCBChangeListener(
  client: ApolloClient,
  context: EventContextValue,
  documentType: string,
  update: MonitoredDefinition['updateCacheWithIds'],
  mapId: IdMapper,
): Promise<MonitorHandle | undefined> {
  const { environment, eventId, eventDatabase } = context;
  const regex = `${eventDatabase.getDocPrefix()}::${documentType}::.*`;
  let isStopped = false;

  const updateChanged = async ({ changedIds }: { changedIds: string[] }) => {
    try {
      const changed = changedIds.flatMap((id) => eventDatabase.getTypeAndIdFromDocId(id) ?? []);
      const mapped = await Promise.all(changed.map(({ id }) => mapId(id)));
      const ids = new Set(mapped.flatMap((id) => id || []));
      if (ids.size === 0) return;
      await updateBehindAnswers(client.cache, async () => {
        if (!isStopped) await update(client, environment, eventId, [...ids]);
      });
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
        isStopped = true;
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

/** Lists still refer to what was evicted, and show it again once it is back. */
const evictedEntries = new WeakMap<ApolloClient, Set<string>>();

/** So many are written to the cache, and read from it by the screens, without a stall that people would feel. */
const REFRESHES_AT_ONCE = 100;

/** One part after the other, with a turn for the screen while the next is read. A failure stops no other part. */
async function refreshInParts(ids: string[], refresh: (part: string[]) => Promise<void>): Promise<void> {
  const failures: unknown[] = [];
  for (let start = 0; start < ids.length; start += REFRESHES_AT_ONCE) {
    await refresh(ids.slice(start, start + REFRESHES_AT_ONCE)).catch((failure) => failures.push(failure));
  }
  if (failures.length > 0) throw failures[0];
}

/** A page that was open too early, or while an entity was gone, has been answered that there is none. It asks again. */
function forgetAbsence(
  client: ApolloClient,
  eventId: string,
  { queryDataLocators: [, field] = [] }: MonitoredDefinition,
): void {
  const id = getCacheId('Event', eventId);
  // Even a modification that changes nothing makes all pages that lack something ask again.
  if (!field || !hasNullField(client.cache, id, field)) return;
  client.cache.modify({
    id,
    fields: { [field]: (answer, { DELETE }) => (answer === null ? DELETE : answer) },
  });
}

/** Refreshes the entities that are cached. A download brings thousands that no screen has asked for. */
const refreshCachedEntries =
  (definition: MonitoredDefinition): MonitoredDefinition['updateCacheWithIds'] =>
  async (client, environment, eventId, ids) => {
    const { gqlType, updateCacheWithIds } = definition;
    const evicted = evictedEntries.get(client) ?? new Set();
    evictedEntries.set(client, evicted);
    const isWanted = (cacheId: string) => evicted.has(cacheId) || isCached(client, cacheId);
    const wanted = ids.filter((id) => isWanted(getCacheId(gqlType, id)));
    await refreshInParts(wanted, async (part) => {
      try {
        await updateCacheWithIds(client, environment, eventId, part);
      } finally {
        for (const cacheId of part.map((id) => getCacheId(gqlType, id))) {
          if (!isCached(client, cacheId)) evicted.add(cacheId);
          else evicted.delete(cacheId);
        }
      }
    });
    forgetAbsence(client, eventId, definition);
  };

/** For when something has changed that all entities of a type show, such as their language. */
export function refreshAllCachedEntries(
  definition: MonitoredDefinition,
  client: ApolloClient,
  { environment, eventId }: EventContextValue,
): Promise<void> {
  const prefix = getCacheId(definition.gqlType, '');
  const cached = getCachedEntries(client.cache, definition.gqlType).map(([cacheId]) => cacheId);
  const evicted = [...(evictedEntries.get(client) ?? [])].filter((cacheId) => cacheId.startsWith(prefix));
  const ids = [...new Set([...cached, ...evicted])].map((cacheId) => cacheId.slice(prefix.length));
  return refreshCachedEntries(definition)(client, environment, eventId, ids);
}

/** For entities that also show what documents of another type hold. */
export const getRelatedCacheMonitor =
  (definition: MonitoredDefinition, documentType: string, mapId: IdMapper): CacheMonitor =>
  (client, context) =>
    cacheMonitorWithCBChangeListener(client, context, documentType, refreshCachedEntries(definition), mapId);

/** Whichever document of these types changes. */
export const onAnyChange =
  (
    documentTypes: string[],
    update: (client: ApolloClient, context: EventContextValue) => void | Promise<void>,
  ): CacheMonitor =>
  (client, context) =>
    cacheMonitorWithCBChangeListener(
      client,
      context,
      `(${documentTypes.join('|')})`,
      async () => update(client, context),
      (id) => id,
    );

/**
 * Loads all cached entities anew when the attendee's language or a translation changes. The cache holds each
 * entity once, in whichever language it was loaded last.
 */
export const getTranslationCacheMonitor = (
  definition: MonitoredDefinition,
  ...translationTypes: string[]
): CacheMonitor =>
  onAnyChange(['SelectedLocale', 'EventLocale', ...translationTypes], (client, context) =>
    refreshAllCachedEntries(definition, client, context),
  );

/**
 * For answers that refreshing an entity doesn't reach: lists, records without an id, and the null of a document
 * that comes later. The fields, given by type, are dropped from the cache, and the screens that show them ask again.
 */
export const getFieldCacheMonitor = (
  fieldsByType: Record<string, string[]>,
  ...documentTypes: string[]
): CacheMonitor => onAnyChange(documentTypes, ({ cache }) => evictFieldsOfTypes(cache, fieldsByType));

const subscribeWithQuery = (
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
      return getRelatedCacheMonitor(definition, cbType, (id) => id);
    default:
      logger.warn('Unsupported subscription type');
      return async () => ({ stop: async () => {} });
  }
}

/** Starts all at once, so that none misses a change. The returned function stops them, once all have started. */
export function startCacheMonitors(
  monitors: CacheMonitor[],
  client: ApolloClient,
  context: EventContextValue,
): () => Promise<void> {
  const started = Promise.all(monitors.map((start) => start(client, context)));
  return async () => {
    await Promise.all((await started).map((handle) => handle?.stop()));
  };
}
