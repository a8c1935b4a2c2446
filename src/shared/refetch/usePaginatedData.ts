import type { DocumentNode, OperationVariables } from '@apollo/client';
import { useQuery } from '@/graphql/client';
import { fetchLogged } from './fetchLogged';

interface Page<Item> {
  paginatedData?: readonly Item[] | null;
  pageInfo?: { cursor?: string | null; hasNextPage?: boolean | null } | null;
}

interface PaginatedQuery<Data, Item> {
  query: DocumentNode;
  variables: OperationVariables;
  /** Finds the page in the query's answer. */
  getValueFromObject: (data: Data | undefined) => Page<Item> | null | undefined;
  /** The answer with other items on its page. */
  setValue: (data: Data, items: Item[]) => Data;
  skip?: boolean;
}

/** Reads a list page by page. */
export function usePaginatedData<Data, Item>({
  query,
  variables,
  getValueFromObject,
  setValue,
  skip = false,
}: PaginatedQuery<Data, Item>) {
  const { data, networkStatus, error, loading, fetchMore, refetch } = useQuery<Data>(query, {
    variables,
    fetchPolicy: 'cache-and-network',
    skip,
  });
  const itemsOf = (answer: Data | undefined) => getValueFromObject(answer)?.paginatedData ?? [];
  const pageInfoOf = (answer: Data | undefined) => getValueFromObject(answer)?.pageInfo ?? {};
  const paginatedData = itemsOf(data as Data | undefined);
  const { cursor, hasNextPage } = pageInfoOf(data as Data | undefined);

  const getNextPage = async ({
    variables: extra,
  }: {
    variables?: OperationVariables;
  } = {}): Promise<void> => {
    if (!hasNextPage) return;
    const updateQuery = (previous: unknown, { fetchMoreResult }: { fetchMoreResult: unknown }) => {
      const current = previous as Data;
      const next = fetchMoreResult as Data;
      // A page that was asked for twice, or behind another list than this one, belongs nowhere.
      const isInPlace = pageInfoOf(current).cursor === cursor;
      return isInPlace ? setValue(next, [...itemsOf(current), ...itemsOf(next)]) : current;
    };
    await fetchLogged(() => fetchMore({ variables: { ...variables, ...extra, cursor }, updateQuery }));
  };

  /** Everything that is on the screen, in one page. */
  const refetchAllPages = (extra?: OperationVariables) => {
    const { limit } = variables;
    if (!limit) return refetch(extra);
    const pages = Math.max(1, Math.ceil(paginatedData.length / limit));
    return refetch({ ...extra, limit: limit * pages });
  };

  return {
    data,
    networkStatus,
    error,
    loading,
    hasNextPage: Boolean(hasNextPage),
    getNextPage,
    paginatedData,
    refetch,
    refetchAllPages,
  };
}
