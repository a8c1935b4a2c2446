import type { ApolloCache, DocumentNode, StoreObject } from '@apollo/client';
import { Kind, OperationTypeNode, type SelectionSetNode } from 'graphql';
import { EMBEDDED_TYPE } from '../cache/cache';
import type { ResolverInfo } from './resolverContext';
import { getFieldNodes } from './selectedFields';

type FragmentMap = ResolverInfo['fragmentMap'];

interface Surroundings {
  cache: ApolloCache;
  fragmentMap: FragmentMap;
  hasResolver: (typename: string, field: string) => boolean;
}

/**
 * Returns a resolver's result with a value for every selected field and a `__typename` for every record. Stored
 * documents may lack both. Apollo Client 4 rejects records without `__typename`. It fills a missing field from the
 * cached result at the same path, which may belong to another entity if the path leads through a list.
 */
export function completeResult(
  result: unknown,
  selectionSet: SelectionSetNode | undefined,
  surroundings: Surroundings,
): unknown {
  if (result === undefined || result === null) return null;
  if (!selectionSet || typeof result !== 'object') return result;
  if (Array.isArray(result)) return result.map((item) => completeResult(item, selectionSet, surroundings));

  const { cache, fragmentMap, hasResolver } = surroundings;
  const record = result as StoreObject;
  const typename = record.__typename ?? typeOfFragments(selectionSet, fragmentMap) ?? EMBEDDED_TYPE;
  const complete: StoreObject = { ...record, __typename: typename };
  const missing: string[] = [];

  for (const { name, selectionSet: selected } of getFieldNodes(selectionSet, fragmentMap)) {
    const field = name.value;
    if (hasResolver(typename, field)) continue;
    if (complete[field] === undefined && !selected) missing.push(field);
    else if (selected)
      complete[field] = completeResult(complete[field], selected, surroundings) as StoreObject;
  }
  return missing.length > 0 ? { ...complete, ...readKnownFields(complete, missing, cache) } : complete;
}

function typeOfFragments(selectionSet: SelectionSetNode, fragmentMap: FragmentMap): string | undefined {
  for (const selection of selectionSet.selections) {
    if (selection.kind === Kind.FRAGMENT_SPREAD) {
      return fragmentMap[selection.name.value]?.typeCondition.name.value;
    }
  }
  return undefined;
}

/**
 * Reads the fields that a resolver's result lacks from the entity's cache entry, which other queries may have filled.
 * Returns null for fields that the entry lacks, too.
 */
function readKnownFields(entity: StoreObject, fields: string[], cache: ApolloCache) {
  const id = cache.identify(entity);
  const query = selecting(fields);
  const known = id
    ? cache.diff<StoreObject>({ id, query, returnPartialData: true, optimistic: true }).result
    : undefined;
  return Object.fromEntries(fields.map((field) => [field, known?.[field] ?? null]));
}

const queries = new Map<string, DocumentNode>();

/**
 * Returns a query for the fields. Always returns the same document for the same fields, since Apollo's cache reads a
 * document that it has seen before much faster.
 */
function selecting(fields: string[]): DocumentNode {
  const key = fields.join();
  const query = queries.get(key) ?? {
    kind: Kind.DOCUMENT,
    definitions: [
      {
        kind: Kind.OPERATION_DEFINITION,
        operation: OperationTypeNode.QUERY,
        selectionSet: {
          kind: Kind.SELECTION_SET,
          selections: fields.map((value) => ({ kind: Kind.FIELD, name: { kind: Kind.NAME, value } })),
        },
      },
    ],
  };
  queries.set(key, query);
  return query;
}
