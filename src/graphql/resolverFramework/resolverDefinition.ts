import type { ApolloCache, ApolloClient, DocumentNode, TypedDocumentNode } from '@apollo/client';
import { getSelectedCultureCode } from '@/database/content/translatedContent';
import { type EventContextValue, getEventContext } from '@/database/eventDatabase';
import type { StoredDocument } from '@/platform/documentDatabase/types';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { yieldToEventLoop } from '@/services/wait';
import { getCachedEntries, getCacheId, readEntry, writeToCache } from '../cache/cacheEntries';
import { hasPendingUpdates } from '../cache/pendingResults';
import type { Model } from './models';
import type { LoaderContext, Resolver, ResolverContext, ResolverInfo } from './resolverContext';

const frameworkLogger = new Logger('gqlResolver');

/** How an entity's cache monitor listens to the event database. */
type SubscriptionType = 'query' | 'documentChanges';

interface EntityIds {
  eventId: string;
  id?: string | null;
  locale?: string;
}

/** Describes an entity type. `Raw` is what its loader returns, usually a stored document. */
interface ResolverSettings<Raw, Fields, Parent, Args> {
  gqlType: string;
  /** The type of the event documents that the entity comes from. */
  cbType?: string;
  /** The fields that the cache stores. `getDataFromRemoteResponse` has to return all of them. */
  fragment: TypedDocumentNode<Fields, never>;
  /** Queries one entity. `queryDataLocators` is the path to it in the result. */
  query?: DocumentNode;
  queryDataLocators?: string[];
  getEventIdAndIdFromResolverArgs: (
    parent: Parent,
    args: Args,
    context: ResolverContext,
    info: ResolverInfo,
  ) => EntityIds;
  /**
   * Loads the raw record of an entity. Called for many ids at the same time, so it has to use `getDocument`, or a query
   * wrapped in `createBatchLoader`.
   */
  loadFromRemote: (
    eventId: string,
    id: string,
    context: LoaderContext,
    locale?: string,
  ) => Promise<Raw | null | undefined>;
  /**
   * Loads the raw record after a live query has reported a document. Needed only if that document isn't the whole
   * record.
   */
  remoteResponseFromDoc?: (
    eventId: string,
    id: string,
    context: EventContextValue,
  ) => Promise<Raw | null | undefined>;
  /** Loads the raw record after a document change, if `loadFromRemote` doesn't suit. */
  remoteResponseFromDocId?: (
    eventId: string,
    id: string,
    context: EventContextValue,
  ) => Promise<Raw | null | undefined>;
  getDataFromRemoteResponse: (raw: Raw, context: LoaderContext) => NoInfer<Model<Fields>> | null | undefined;
  subscriptionType?: SubscriptionType;
  /** Resolves from the cache if possible. Queries with a `locale` always load the entity. */
  optimizeWithCache?: boolean;
  monitorPerformance?: boolean;
  logger?: Pick<Logger, 'error'>;
}

type PassedOn =
  | 'gqlType'
  | 'cbType'
  | 'fragment'
  | 'query'
  | 'queryDataLocators'
  | 'loadFromRemote'
  | 'getDataFromRemoteResponse'
  | 'subscriptionType';

export interface ResolverDefinition<Raw = StoredDocument, Fields = object, Parent = never, Args = never>
  extends Pick<ResolverSettings<Raw, Fields, Parent, Args>, PassedOn> {
  resolver: Resolver<Parent, Args, Model<Fields> | null>;
  readFromCache: (holder: { cache: ApolloCache }, cacheId: string) => Model<Fields> | null;
  writeToCache: (store: ApolloClient | ApolloCache, id: string, data: Model<Fields>) => void;
  removeItemFromCache: (cache: ApolloCache, id: string) => void;
  removeAllItemsFromCache: (cache: ApolloCache) => void;
  /** Refreshes one entry from a changed document. */
  updateCacheWithCBDoc: (
    client: ApolloClient,
    context: EventContextValue,
    document: StoredDocument,
  ) => Promise<void>;
  /** Refreshes one entry in the attendee's language, or evicts it when the entity is gone. */
  updateCacheWithId: (
    client: ApolloClient,
    environment: string,
    eventId: string,
    id: string,
  ) => Promise<void>;
  /**
   * Refreshes many entries like `updateCacheWithId`, but notifies screens only once. If an entity fails to load, its
   * entry stays as it is, and the promise rejects.
   */
  updateCacheWithIds: (
    client: ApolloClient,
    environment: string,
    eventId: string,
    ids: string[],
  ) => Promise<void>;
}

/** Creates the resolver and the cache functions of an entity type. */
export function createResolverDefinition<Raw, Fields, Parent = { id: string }, Args = object>(
  settings: ResolverSettings<Raw, Fields, Parent, Args>,
): ResolverDefinition<Raw, Fields, Parent, Args> {
  type Entity = Model<Fields>;
  const { gqlType, fragment, loadFromRemote, getDataFromRemoteResponse, logger = frameworkLogger } = settings;

  const readFromCache = ({ cache }: { cache: ApolloCache }, cacheId: string): Entity | null => {
    try {
      return readEntry<Entity>(cache, cacheId, fragment);
    } catch {
      // An unreadable entry counts as missing, so that the entity is loaded instead.
      return null;
    }
  };

  const write = (store: ApolloClient | ApolloCache, id: string, data: Entity): void =>
    writeToCache(store, gqlType, id, fragment, data);

  const removeItemFromCache = (cache: ApolloCache, id: string): void => {
    cache.evict({ id: getCacheId(gqlType, id) });
  };

  const removeAllItemsFromCache = (cache: ApolloCache): void => {
    const cacheIds = getCachedEntries(cache, gqlType).map(([cacheId]) => cacheId);
    cache.batch({
      update: () => {
        for (const id of cacheIds) cache.evict({ id });
      },
    });
  };

  const resolve: Resolver<Parent, Args, Entity | null> = async (parent, args, context, info) => {
    const ids = settings.getEventIdAndIdFromResolverArgs(parent, args, context, info);
    const { eventId, id, locale } = ids;
    if (!id) throw new Error('No id returned in params');

    const cached =
      settings.optimizeWithCache && !hasPendingUpdates(context.cache)
        ? readFromCache(context, getCacheId(gqlType, id) + (locale ?? ''))
        : null;
    if (cached) return cached;

    const raw = await loadFromRemote(eventId, id, context, locale);
    const entity = raw ? getDataFromRemoteResponse(raw, context) : null;
    if (entity && settings.optimizeWithCache) write(context.client, id, entity);
    return entity ?? null;
  };

  const resolver: Resolver<Parent, Args, Entity | null> = async (...call) => {
    try {
      return await resolve(...call);
    } catch (failure) {
      logger.error(`${gqlType} resolver errored.`, toError(failure).message);
      throw failure;
    }
  };

  const beginRefresh = createRefreshOrder();

  const updateCacheWithIds: ResolverDefinition['updateCacheWithIds'] = async (
    client,
    environment,
    eventId,
    ids,
  ) => {
    const mayWrite = beginRefresh(client);
    const context = await getEventContext(environment, eventId);
    const locale = await getSelectedCultureCode(context.eventDatabase);
    const load = (id: string) =>
      settings.remoteResponseFromDocId
        ? settings.remoteResponseFromDocId(eventId, id, context)
        : loadFromRemote(eventId, id, context, locale);
    const outcomes = await Promise.allSettled(
      ids.map(async (id) => {
        const raw = await load(id);
        return { id, entity: raw && getDataFromRemoteResponse(raw, context) };
      }),
    );
    const loaded = outcomes.flatMap((outcome) => (outcome.status === 'fulfilled' ? outcome.value : []));
    // Several refreshes may have loaded their entities at the same time. Lets the app respond to touches before each of
    // them writes to the cache.
    await yieldToEventLoop();
    client.cache.batch({
      update: (cache) => {
        for (const { id, entity } of loaded.filter(({ id }) => mayWrite(id))) {
          if (entity) write(cache, id, entity);
          else removeItemFromCache(cache, id);
        }
      },
    });
    const failed = outcomes.find((outcome) => outcome.status === 'rejected');
    if (failed) throw failed.reason;
  };

  return {
    gqlType,
    cbType: settings.cbType,
    fragment,
    query: settings.query,
    queryDataLocators: settings.queryDataLocators,
    loadFromRemote,
    getDataFromRemoteResponse,
    readFromCache,
    writeToCache: write,
    removeAllItemsFromCache,
    removeItemFromCache,
    resolver: settings.monitorPerformance ? timed(gqlType, resolver) : resolver,

    updateCacheWithCBDoc: async (client, context, document) => {
      const mayWrite = beginRefresh(client);
      const { eventId } = context;
      const id = document.id ?? '';
      const raw = settings.remoteResponseFromDoc
        ? await settings.remoteResponseFromDoc(eventId, id, context)
        : (document as Raw);
      const entity = raw && getDataFromRemoteResponse(raw, context);
      if (!mayWrite(id)) return;
      if (entity) write(client, id, entity);
      else logger.error(`Could not update cache, data was empty for ${eventId} and ${gqlType}-${id}`);
    },

    updateCacheWithId: (client, environment, eventId, id) =>
      updateCacheWithIds(client, environment, eventId, [id]),
    updateCacheWithIds,
    subscriptionType: settings.subscriptionType,
  };
}

/**
 * Keeps a slow refresh from overwriting an entry that a later refresh has already written. The returned function starts
 * a refresh, and returns a function that tells whether this refresh may still write an entry.
 */
function createRefreshOrder(): (client: ApolloClient) => (id: string) => boolean {
  const writersByClient = new WeakMap<ApolloClient, Map<string, number>>();
  let refreshes = 0;
  return (client) => {
    const refresh = ++refreshes;
    const lastWriters = writersByClient.get(client) ?? new Map<string, number>();
    writersByClient.set(client, lastWriters);
    return (id) => {
      if ((lastWriters.get(id) ?? 0) > refresh) return false;
      lastWriters.set(id, refresh);
      return true;
    };
  };
}

/** Logs how long each run took, and the average so far. */
function timed<Parent, Args, Result>(
  gqlType: string,
  resolver: Resolver<Parent, Args, Result>,
): Resolver<Parent, Args, Result> {
  let runs = 0;
  let total = 0;
  return async (...call) => {
    const start = performance.now();
    const run = ++runs;
    const result = await resolver(...call);
    const elapsed = performance.now() - start;
    total += elapsed;
    frameworkLogger.info(`${run} resolver "${gqlType}" ran in ${elapsed}ms. Avg: ${total / runs}`);
    return result;
  };
}
