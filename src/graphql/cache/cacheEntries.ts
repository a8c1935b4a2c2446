import type { ApolloCache, ApolloClient, DocumentNode, StoreObject } from '@apollo/client';
import { nowInSeconds } from '@/services/dates';
import { localGql } from '@/services/gql';
import { holdRecordToSchema } from '../answering/holdToSchema';

/** Both read and write entries through fragments. */
export type CacheStore = ApolloClient | ApolloCache;

export const cacheOf = (store: CacheStore): ApolloCache => ('cache' in store ? store.cache : store);

/** Entries written here and entries that the client writes from answers are one and the same. */
export const getCacheId = (gqlType: string, id: string): string => `${gqlType}:${id}`;

/** A fragment that spreads others carries them behind itself, and the client wants to know which one counts. */
const mainFragment = (fragment: DocumentNode) => {
  const definition = fragment.definitions.find(({ kind }) => kind === 'FragmentDefinition');
  const fragmentName = definition && 'name' in definition ? definition.name?.value : undefined;
  return { fragment, fragmentName };
};

export const readEntry = <Entry>(store: CacheStore, cacheId: string, fragment: DocumentNode): Entry | null =>
  cacheOf(store).readFragment<Entry>({ id: cacheId, ...mainFragment(fragment) }) as Entry | null;

const ANYTHING = localGql(`{ __typename }`);

/** Whether anything of the entity is in the cache, so that a screen may show it. */
export const isCached = (store: CacheStore, cacheId: string): boolean =>
  cacheOf(store).diff({ id: cacheId, query: ANYTHING, optimistic: true, returnPartialData: true }).complete;

const extract = (cache: ApolloCache) => cache.extract() as Record<string, StoreObject>;

/** Whether the entry holds null as the field's answer, for any arguments. */
export const hasNullField = (cache: ApolloCache, cacheId: string, fieldName: string): boolean =>
  Object.entries(extract(cache)[cacheId] ?? {}).some(
    ([name, answer]) => answer === null && name.startsWith(fieldName),
  );

const getAllEntries = (cache: ApolloCache) => Object.entries(extract(cache));

const getTypeOf = (cacheId: string) =>
  cacheId === 'ROOT_QUERY' ? 'Query' : cacheId.slice(0, cacheId.indexOf(':'));

/** What the cache holds of a type, by cache id. */
export const getCachedEntries = (cache: ApolloCache, gqlType: string): [string, StoreObject][] =>
  getAllEntries(cache).filter(([cacheId]) => getTypeOf(cacheId) === gqlType);

export function writeToCache(
  store: CacheStore,
  gqlType: string,
  id: string,
  fragment: DocumentNode,
  data: object,
): void {
  const fragments = fragment.definitions.filter((definition) => definition.kind === 'FragmentDefinition');
  const fragmentMap = Object.fromEntries(fragments.map((definition) => [definition.name.value, definition]));
  const held = holdRecordToSchema(gqlType, data, { selectionSet: fragments[0]?.selectionSet, fragmentMap });
  cacheOf(store).writeFragment({ id: getCacheId(gqlType, id), data: held, ...mainFragment(fragment) });
}

/** Whatever their arguments were. A query on a screen that shows one of the fields runs again by itself. */
export function evictFields(cache: ApolloCache, cacheIds: string[], fields: string[]): void {
  cache.batch({
    update: () => {
      for (const id of cacheIds) for (const fieldName of fields) cache.evict({ id, fieldName });
    },
  });
}

const plannedEvictions = new WeakMap<ApolloCache, { fields: Map<string, string[]>; done: Promise<void> }>();

/**
 * The same for all entries of the given types. Finding them takes a copy of the whole cache, which the calls of
 * one moment share: a single change of a session brings half a dozen.
 */
export function evictFieldsOfTypes(
  cache: ApolloCache,
  fieldsByType: Record<string, string[]>,
): Promise<void> {
  let plan = plannedEvictions.get(cache);
  if (!plan) {
    const fields = new Map<string, string[]>();
    const done = Promise.resolve().then(() => {
      plannedEvictions.delete(cache);
      evictCachedFields(cache, fields);
    });
    plan = { fields, done };
    plannedEvictions.set(cache, plan);
  }
  for (const [gqlType, names] of Object.entries(fieldsByType)) {
    plan.fields.set(gqlType, [...(plan.fields.get(gqlType) ?? []), ...names]);
  }
  return plan.done;
}

function evictCachedFields(cache: ApolloCache, fieldsByType: ReadonlyMap<string, string[]>): void {
  const cachedFields = getAllEntries(cache).flatMap(([id, entry]) => {
    const keys = Object.keys(entry);
    return (fieldsByType.get(getTypeOf(id)) ?? [])
      .filter((fieldName) => keys.some((key) => key.startsWith(fieldName)))
      .map((fieldName) => ({ id, fieldName }));
  });
  if (cachedFields.length === 0) return;
  cache.batch({
    update: () => {
      for (const field of cachedFields) cache.evict(field);
    },
  });
}

interface CachedAggregate {
  cache: CacheStore;
  gqlType: string;
  id: string;
  fragment: DocumentNode;
  /** In seconds. Without it the whole entry is the answer, however old. */
  timeout?: number;
  dataKey?: string;
  lastModifiedKey?: string;
}

/** The kept answer of something expensive to work out, while it is young enough. */
export function resolveViaCache<Answer>(aggregate: CachedAggregate): Answer | null {
  const { cache, gqlType, id, fragment, timeout, dataKey = '', lastModifiedKey = '' } = aggregate;
  const entry = readEntry<Record<string, unknown>>(cache, getCacheId(gqlType, id), fragment);
  if (!timeout) return entry as Answer | null;
  const lastModified = entry?.[lastModifiedKey];
  // One from the future was kept before a wrong clock was put right.
  const isYoung = typeof lastModified === 'number' && Math.abs(nowInSeconds() - lastModified) < timeout;
  return isYoung ? ((entry?.[dataKey] ?? null) as Answer | null) : null;
}
