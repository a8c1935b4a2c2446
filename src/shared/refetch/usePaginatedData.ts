import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useMemo, useRef, useSyncExternalStore } from 'react';
import { useQuery } from '@/graphql/client';
import { fetchLogged } from './fetchLogged';
import { createLaterPages } from './laterPages';

interface Page<Item> {
  paginatedData?: readonly Item[] | null;
  pageInfo?: { cursor?: string | null; hasNextPage?: boolean | null } | null;
}

interface PaginatedQuery<Data, Item, Variables = OperationVariables> {
  query: TypedDocumentNode<Data, Variables>;
  variables: NoInfer<Variables>;
  /** Finds the page in the query's answer. */
  getValueFromObject: (data: Data | undefined) => Page<Item> | null | undefined;
  /** The answer with other items on its page. */
  setValue: (data: Data, items: Item[]) => Data;
  skip?: boolean;
}

/** Reads a list page by page. */
export function usePaginatedData<Data, Item, Variables extends OperationVariables = OperationVariables>({
  query,
  variables,
  getValueFromObject,
  setValue,
  skip = false,
}: PaginatedQuery<Data, Item, Variables>) {
  const client = useApolloClient();
  const {
    data: answer,
    networkStatus,
    error,
    loading,
    refetch,
  } = useQuery(query as TypedDocumentNode<Data>, { variables, fetchPolicy: 'cache-and-network', skip });
  const list = JSON.stringify(variables);
  const later = useMemo(() => createLaterPages<Data>(client, query, JSON.parse(list)), [client, query, list]);
  const laterPages = useSyncExternalStore(later.subscribe, later.read);

  const accessors = useRef({ getValueFromObject, setValue });
  accessors.current = { getValueFromObject, setValue };
  const firstPage = answer as Data | undefined;
  const data = useMemo(
    () => firstPage && joinPages(firstPage, laterPages, accessors.current),
    [firstPage, laterPages],
  );
  const { paginatedData, pageInfo } = getValueFromObject(data) ?? {};
  const items = paginatedData ?? [];
  const { cursor, hasNextPage } = pageInfo ?? {};

  const getNextPage = async ({
    variables: extra,
  }: {
    variables?: OperationVariables;
  } = {}): Promise<void> => {
    if (hasNextPage && cursor) await fetchLogged(() => later.load(cursor, extra));
  };

  const refetchList: typeof refetch = async (changes) => {
    const result = await refetch(changes);
    later.clear();
    return result;
  };

  /** Everything that is on the screen, in one page. */
  const refetchAllPages = (extra?: OperationVariables) => {
    const { limit } = variables;
    if (!limit) return refetchList(extra);
    const pages = Math.max(1, Math.ceil(items.length / limit));
    return refetchList({ ...extra, limit: limit * pages });
  };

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

/** The first page's answer, with the items of all pages that follow one another from there. */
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
    const { paginatedData, pageInfo } = getValueFromObject(last) ?? {};
    items.push(...(paginatedData ?? []));
    const cursor = (pageInfo?.hasNextPage && pageInfo.cursor) || '';
    next = others.get(cursor);
    others.delete(cursor);
  }
  return last === first ? first : setValue(last, items);
}
