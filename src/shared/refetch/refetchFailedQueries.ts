import type { ApolloClient } from '@apollo/client';

/** Refetches all active queries whose last request has failed. */
export const refetchFailedQueries = (client: ApolloClient): Promise<unknown> =>
  Promise.all(
    [...client.getObservableQueries()]
      .filter((query) => query.getCurrentResult().error)
      .map((query) => query.refetch()),
  );
