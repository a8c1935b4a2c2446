import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { equal } from '@wry/equality';

type Subscription = ReturnType<ReturnType<ApolloClient['watchQuery']>['subscribe']>;

/** The pages of a list after its first one, by the cursors that lead to them. */
export interface LaterPages<Data> {
  read(): ReadonlyMap<string, Data>;
  /** Calls the listener after every change. When the last listener unsubscribes, the pages are dropped. */
  subscribe(listener: () => void): () => void;
  load(cursor: string, extra?: OperationVariables): Promise<unknown>;
  /**
   * Refetches as many pages as are loaded, one after the other. `cursor` leads to the first of them, and `cursorBehind`
   * returns the cursor that leads from a page to the next one.
   */
  reload(
    cursor: string | undefined,
    cursorBehind: (page: Data | undefined) => string | undefined,
    extra?: OperationVariables,
  ): Promise<void>;
  clear(): void;
}

/**
 * Creates a store that loads each page with a query of its own. With one query for the whole list, Apollo's cache would
 * write all pages again for each new one.
 */
export function createLaterPages<Data>(
  client: ApolloClient,
  query: TypedDocumentNode<Data>,
  variables: OperationVariables,
): LaterPages<Data> {
  let pages: ReadonlyMap<string, Data> = new Map();
  const loads = new Map<string, Promise<unknown>>();
  const subscriptions = new Map<string, Subscription>();
  const listeners = new Set<() => void>();
  let isNotificationScheduled = false;

  /**
   * Apollo Client reports each changed page separately. Listeners are called once for all of them, so that the list
   * renders only once.
   */
  function change(next: ReadonlyMap<string, Data>): void {
    pages = next;
    if (isNotificationScheduled) return;
    isNotificationScheduled = true;
    setTimeout(() => {
      isNotificationScheduled = false;
      for (const listener of listeners) listener();
    });
  }

  const requestFor = (cursor: string, extra?: OperationVariables) => ({
    query,
    variables: { ...variables, ...extra, cursor },
  });

  async function fetchPage(cursor: string, extra?: OperationVariables): Promise<Data | undefined> {
    const page = requestFor(cursor, extra);
    const result = await client.query({ ...page, fetchPolicy: 'network-only' });
    if (!listeners.size || subscriptions.has(cursor)) return result.data;
    const follow = client.watchQuery<Data>({ ...page, fetchPolicy: 'cache-first' });
    subscriptions.set(
      cursor,
      follow.subscribe(({ data }) => data && change(new Map(pages).set(cursor, data as Data))),
    );
    return result.data;
  }

  /**
   * Refetches a page, but only writes it to the cache if it has changed. Most pages haven't, and writing them would
   * take longer than loading them.
   */
  async function refreshPage(cursor: string, extra?: OperationVariables): Promise<Data | undefined> {
    const held = pages.get(cursor);
    if (held) {
      const { data } = await client.query({ ...requestFor(cursor, extra), fetchPolicy: 'no-cache' });
      if (equal(data, held)) return held;
    }
    return fetchPage(cursor, extra);
  }

  function drop(cursors: ReadonlySet<string>): void {
    for (const cursor of cursors) {
      subscriptions.get(cursor)?.unsubscribe();
      subscriptions.delete(cursor);
    }
    if (cursors.size) change(new Map([...pages].filter(([cursor]) => !cursors.has(cursor))));
  }

  const clear = () => drop(new Set(subscriptions.keys()));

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
    async reload(first, cursorBehind, extra) {
      const outdated = new Set(subscriptions.keys());
      let cursor = first;
      for (let left = outdated.size; cursor && left > 0 && listeners.size; left -= 1) {
        outdated.delete(cursor);
        cursor = cursorBehind(await refreshPage(cursor, extra));
      }
      drop(outdated);
    },
    clear,
  };
}
