import type { ApolloClient } from '@apollo/client';

/** Asks again for whatever the open screens show without, since a service has failed to tell it. */
export const refetchFailedQueries = (client: ApolloClient): Promise<unknown> =>
  Promise.all(
    [...client.getObservableQueries()]
      .filter((query) => query.getCurrentResult().error)
      .map((query) => query.refetch()),
  );
