import type { EventContextValue } from '@/database/eventDatabase';
import type { Resolver, ResolverTable } from '../answering/resolverContext';

/** Lays the client's event under the context of each call, whose own keys win. */
export function injectContextIntoResolvers(table: ResolverTable, event?: EventContextValue): ResolverTable {
  if (!event) return table;
  const inject =
    (resolver: Resolver): Resolver =>
    (parent, args, context, info) =>
      resolver(parent, args, { ...event, ...context }, info);
  return Object.fromEntries(Object.entries(table).map(([field, resolver]) => [field, inject(resolver)]));
}

interface RootFieldArgs {
  eventId: string;
}

/** Answers a root field with the resolver of a field of `Event`, which finds the event's id in its parent. */
export const asEventField =
  <Args, Result>(
    resolver: Resolver<{ id: string }, Args, Result>,
  ): Resolver<object, Args & RootFieldArgs, Result> =>
  (parent, args, context, info) =>
    resolver({ ...parent, id: args.eventId }, args, context, info);
