import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';

/** Watches a query like an open screen does. `until` resolves once a complete result passes the check. */
export function watchQueryResults<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  query: TypedDocumentNode<Data, Variables>,
  variables: NoInfer<Variables>,
) {
  const results: (Data | undefined)[] = [];
  let onResult = () => {};
  const subscription = client.watchQuery({ query, variables }).subscribe((result) => {
    results.push(result.dataState === 'complete' ? (result.data as Data) : undefined);
    onResult();
  });
  return {
    answers: results,
    until: (check: (result: Data) => unknown) =>
      new Promise<void>((resolve) => {
        onResult = () => {
          const latest = results.at(-1);
          if (latest && check(latest)) resolve();
        };
        onResult();
      }),
    stop: () => subscription.unsubscribe(),
  };
}
