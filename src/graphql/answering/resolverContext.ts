import type { ApolloCache, ApolloClient } from '@apollo/client';
import type { LocalState } from '@apollo/client/local-state';
import type { EventContextValue } from '@/database/eventDatabase';

/**
 * The third argument of every local resolver: the open event, with the context of the call on top.
 * The app-wide client belongs to no event; a resolver that needs one fails there.
 */
export interface ResolverContext extends EventContextValue {
  client: ApolloClient;
  cache: ApolloCache;
  getCacheKey: ApolloCache['identify'];
  headers?: Record<string, string>;
}

/** What a loader can count on: cache monitors and other resolvers call it without a client. */
export type LoaderContext = Partial<ResolverContext> & Pick<EventContextValue, 'eventDatabase'>;

/** Describes the field being resolved. */
export type ResolverInfo = Parameters<LocalState.Resolver>[3];

export type Resolver<Parent = never, Args = never, Result = unknown> = (
  parent: Parent,
  args: Args,
  context: ResolverContext,
  info: ResolverInfo,
) => Result | Promise<Result>;

/** The resolvers of one GraphQL type, by field name. */
export type ResolverTable = Record<string, Resolver>;

/** Resolver tables by GraphQL type name. */
export type ResolverMap = Record<string, ResolverTable>;

export interface MonitorHandle {
  /** Never rejects. */
  stop: () => Promise<void>;
}

/** Starts to keep cached entities current with the event database. Nothing comes back where that failed. */
export type CacheMonitor = (
  client: ApolloClient,
  context: EventContextValue,
) => Promise<MonitorHandle | undefined>;

/** What one entity adds to the client: the fields that it answers, and what keeps the answers current. */
export interface ResolverModule {
  [typename: Capitalize<string>]: ResolverTable;
  /** Run while the event's screens are there. */
  monitors?: CacheMonitor[];
  /** Run from the moment that the event opens: for what is read before its screens are there. */
  settingsMonitors?: CacheMonitor[];
}
