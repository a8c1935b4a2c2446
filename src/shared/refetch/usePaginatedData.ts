import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { useQuery } from '@/graphql/client';
import { createLaterPages } from './laterPages';
import { tryFetch } from './tryFetch';
import type { ChangeCheck } from './useDocumentChanges';
import { useRefetch } from './useRefetch';

interface Page<Item> {
  paginatedData?: readonly Item[] | null;
  pageInfo?: { cursor?: string | null; hasNextPage?: boolean | null } | null;
}

interface PaginatedQuery<Data, Item, Variables = OperationVariables> {
  query: TypedDocumentNode<Data, Variables>;
  variables: NoInfer<Variables>;
  /** Returns the page in the query's result. */
  getValueFromObject: (data: Data | undefined) => Page<Item> | null | undefined;
  /** Returns the query's result with other items on its page. */
  setValue: (data: Data, items: Item[]) => Data;
  skip?: boolean;
  /** The type of the listed documents. Only needed if no cache monitor adds new ones to the list. */
  documentType?: string;
  /** Returns whether a changed document requires a refetch of the list. By default, each one does. */
  hasMoved?: ChangeCheck;
}

const getNextCursor = (page: Page<unknown> | null | undefined): string | undefined =>
  (page?.pageInfo?.hasNextPage && page.pageInfo.cursor) || undefined;

/** Loads a list page by page, and keeps it current. */
export function usePaginatedData<Data, Item, Variables extends OperationVariables = OperationVariables>({
  query,
  variables,
  getValueFromObject,
  setValue,
  skip = false,
  documentType,
  hasMoved,
}: PaginatedQuery<Data, Item, Variables>) {
  const client = useApolloClient();
  const {
    data: firstPageData,
    networkStatus,
    error,
    loading,
    refetch,
  } = useQuery(query as TypedDocumentNode<Data>, { variables, fetchPolicy: 'cache-and-network', skip });
  const list = JSON.stringify(variables);
  const later = useMemo(
    () => createLaterPages<Data>(client, query as TypedDocumentNode<Data>, JSON.parse(list)),
    [client, query, list],
  );
  const laterPages = useSyncExternalStore(later.subscribe, later.read);

  const accessors = useRef({ getValueFromObject, setValue });
  accessors.current = { getValueFromObject, setValue };
  const firstPage = firstPageData as Data | undefined;
  const joined = useMemo(
    () => firstPage && joinPages(firstPage, laterPages, accessors.current),
    [firstPage, laterPages],
  );
  // While the pages are refetched, the cursor of a new page may lead to a page that is not loaded yet. Until that page
  // arrives, the list shows its previous items, so that it doesn't shrink while the user scrolls.
  const [rereading, setRereading] = useState<{ later: typeof later }>();
  const shown = useRef<Data>(undefined);
  const countIn = (pages: Data | undefined) => getValueFromObject(pages)?.paginatedData?.length ?? 0;
  const isBroken = rereading?.later === later && countIn(joined) < countIn(shown.current);
  const data = isBroken ? shown.current : joined;
  shown.current = data;
  const { paginatedData, pageInfo } = getValueFromObject(data) ?? {};
  const items = paginatedData ?? [];
  const { cursor, hasNextPage } = pageInfo ?? {};

  const getNextPage = async ({
    variables: extra,
  }: {
    variables?: OperationVariables;
  } = {}): Promise<void> => {
    if (hasNextPage && cursor) await tryFetch(() => later.load(cursor, extra));
  };

  const refetchList: typeof refetch = async (changes) => {
    const result = await refetch(changes);
    later.clear();
    return result;
  };

  /** Refetches all loaded pages, one after the other. A long list in a single response would block the UI. */
  const refetchAllPages = async (extra?: OperationVariables) => {
    const reading = { later };
    const cursorBehind = (page: Data | undefined) => getNextCursor(getValueFromObject(page));
    setRereading(reading);
    try {
      const result = await refetch(extra);
      await later.reload(cursorBehind(result.data), cursorBehind, extra);
      return result;
    } finally {
      setRereading((latest) => (latest === reading ? undefined : latest));
    }
  };
  useRefetch(refetchAllPages, skip, documentType, hasMoved);

  return {
    data,
    networkStatus,
    error,
    loading,
    hasNextPage: Boolean(hasNextPage),
    getNextPage,
    paginatedData: items,
    refetch: refetchList,
    refetchAllPages,
  };
}

/**
 * Joins the first page with the later pages that follow it. The result has the items of all of them, and the `pageInfo`
 * of the last one.
 */
function joinPages<Data, Item>(
  first: Data,
  laterPages: ReadonlyMap<string, Data>,
  { getValueFromObject, setValue }: Pick<PaginatedQuery<Data, Item>, 'getValueFromObject' | 'setValue'>,
): Data {
  const others = new Map(laterPages);
  const items: Item[] = [];
  let last = first;
  for (let next: Data | undefined = first; next; ) {
    last = next;
    const page = getValueFromObject(last);
    items.push(...(page?.paginatedData ?? []));
    const cursor = getNextCursor(page) ?? '';
    next = others.get(cursor);
    others.delete(cursor);
  }
  return last === first ? first : setValue(last, items);
}
