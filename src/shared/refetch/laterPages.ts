import type { ApolloClient, DocumentNode, OperationVariables } from '@apollo/client';

type Subscription = ReturnType<ReturnType<ApolloClient['watchQuery']>['subscribe']>;

/** The pages of a list behind its first one, by the cursors that lead to them. */
export interface LaterPages<Data> {
  read(): ReadonlyMap<string, Data>;
  /** Tells of every change. The pages last as long as somebody listens. */
  subscribe(listener: () => void): () => void;
  load(cursor: string, extra?: OperationVariables): Promise<void>;
  clear(): void;
}

/**
 * Each page is a query of its own. Were they one, the cache would have to write all of them anew for each page
 * that comes.
 */
export function createLaterPages<Data>(
  client: ApolloClient,
  query: DocumentNode,
  variables: OperationVariables,
): LaterPages<Data> {
  let pages: ReadonlyMap<string, Data> = new Map();
  const loads = new Map<string, Promise<void>>();
  const subscriptions = new Map<string, Subscription>();
  const listeners = new Set<() => void>();

  function change(next: ReadonlyMap<string, Data>): void {
    pages = next;
    for (const listener of listeners) listener();
  }

  async function fetchPage(cursor: string, extra?: OperationVariables): Promise<void> {
    const page = { query, variables: { ...variables, ...extra, cursor } };
    await client.query({ ...page, fetchPolicy: 'network-only' });
    if (!listeners.size) return;
    const follow = client.watchQuery<Data>({ ...page, fetchPolicy: 'cache-first' });
    subscriptions.set(
      cursor,
      follow.subscribe(({ data }) => data && change(new Map(pages).set(cursor, data as Data))),
    );
  }

  function clear(): void {
    for (const subscription of subscriptions.values()) subscription.unsubscribe();
    subscriptions.clear();
    change(new Map());
  }

  return {
    read: () => pages,
    subscribe(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
        if (!listeners.size) clear();
      };
    },
    load(cursor, extra) {
      if (subscriptions.has(cursor)) return Promise.resolve();
      const load = loads.get(cursor) ?? fetchPage(cursor, extra).finally(() => loads.delete(cursor));
      loads.set(cursor, load);
      return load;
    },
    clear,
  };
}
