import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';

/** Follows a query as an open screen does. `until` waits for an answer that passes the check. */
export function watchQueryResults<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  query: TypedDocumentNode<Data, Variables>,
  variables: NoInfer<Variables>,
) {
  const results: (Data | undefined)[] = [];
  let onAnswer = () => {};
  const subscription = client.watchQuery({ query, variables }).subscribe((result) => {
    results.push(result.dataState === 'complete' ? (result.data as Data) : undefined);
    onAnswer();
  });
  return {
    answers: results,
    until: (check: (answer: Data) => unknown) =>
      new Promise<void>((resolve) => {
        onAnswer = () => {
          const latest = results.at(-1);
          if (latest && check(latest)) resolve();
        };
        onAnswer();
      }),
    stop: () => subscription.unsubscribe(),
  };
}
