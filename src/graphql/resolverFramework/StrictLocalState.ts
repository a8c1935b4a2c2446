import type { OperationVariables } from '@apollo/client';
import { LocalState } from '@apollo/client/local-state';
import { isQueryOperation } from '@apollo/client/utilities';
import { trackPendingResult } from '../cache/pendingResults';
import { coerceField } from './coercion';
import { completeResult } from './completeResult';
import type { Resolver, ResolverContext, ResolverMap } from './resolverContext';

type Execution<Data, Variables extends OperationVariables> = Parameters<
  typeof LocalState.prototype.execute<Data, Variables>
>[0];

/** Apollo Client wraps the errors of local resolvers. `cause` is the original error. */
interface ResolverErrorExtensions {
  localState?: { cause?: unknown };
}

/**
 * Resolves the fields marked `@client`. If a resolver throws, the operation fails with that same error, since callers
 * read its HTTP status. Operations that accept a result without the failed fields set `acceptsPartialData` in their
 * context, and the error policy "all".
 */
export class StrictLocalState extends LocalState {
  constructor(resolvers: ResolverMap) {
    super({ resolvers: toClientResolvers(resolvers) });
  }

  override execute<Data = unknown, Variables extends OperationVariables = OperationVariables>(
    execution: Execution<Data, Variables>,
  ) {
    const { client, document, fetchPolicy, onlyRunForcedResolvers } = execution;
    const result = this.executeStrictly(execution);
    const willBeCached = isQueryOperation(document) && fetchPolicy !== 'no-cache' && !onlyRunForcedResolvers;
    if (willBeCached) trackPendingResult(client.cache, result);
    return result;
  }

  private async executeStrictly<Data, Variables extends OperationVariables>(
    execution: Execution<Data, Variables>,
  ) {
    const result = await super.execute<Data, Variables>(execution);
    // With a cached result, only resolvers marked `always` run, and Apollo Client ignores their errors.
    if (execution.onlyRunForcedResolvers || execution.context?.acceptsPartialData) return result;
    for (const { extensions } of result.errors ?? []) {
      const { localState } = (extensions ?? {}) as ResolverErrorExtensions;
      if (localState && 'cause' in localState) throw localState.cause;
    }
    return result;
  }
}

function toClientResolvers(resolvers: ResolverMap): LocalState.Resolvers {
  const hasResolver = (typename: string, field: string) =>
    Object.hasOwn(resolvers, typename) && Object.hasOwn(resolvers[typename] ?? {}, field);

  const toClientResolver =
    (typename: string, resolver: Resolver): LocalState.Resolver =>
    async (parent, args, { requestContext, client }, info) => {
      const { cache } = client;
      const getCacheKey: ResolverContext['getCacheKey'] = (entity) => cache.identify(entity);
      const context = { ...requestContext, client, cache, getCacheKey } as unknown as ResolverContext;
      const value = await resolver(parent as never, args as never, context, info);
      const { field, fragmentMap } = info;
      const { name, selectionSet } = field;
      const coerced = coerceField(typename, name.value, value, { selectionSet, fragmentMap });
      return completeResult(coerced, selectionSet, { cache, fragmentMap, hasResolver });
    };

  return mapValues(resolvers, (table, typename) =>
    mapValues(table, (resolver) => toClientResolver(typename, resolver)),
  );
}

const mapValues = <Value, Replacement>(
  record: Record<string, Value>,
  replace: (value: Value, key: string) => Replacement,
) => Object.fromEntries(Object.entries(record).map(([key, value]) => [key, replace(value, key)]));
