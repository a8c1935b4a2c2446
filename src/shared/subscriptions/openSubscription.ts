import type { ApolloClient, ErrorPolicy, OperationVariables, TypedDocumentNode } from '@apollo/client';
import type { Subscription } from 'rxjs';

export interface SubscriptionRequest<Data = unknown, Variables = OperationVariables> {
  query: TypedDocumentNode<Data, Variables>;
  variables?: NoInfer<Variables>;
}

interface Listener<Data> {
  onData: (data: Data) => void;
  /**
   * Called once if the subscription ends without having been closed. `failure` is undefined if the service has ended
   * it.
   */
  onEnd: (failure?: unknown) => void;
}

/** Opens a subscription, and returns a function that closes it. */
export function openSubscription<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  { query, variables }: SubscriptionRequest<Data, Variables>,
  errorPolicy: ErrorPolicy,
  { onData, onEnd }: Listener<Data>,
): () => void {
  let isOpen = true;
  let subscription: Subscription | undefined;
  const close = () => {
    isOpen = false;
    subscription?.unsubscribe();
  };
  const end = (failure?: unknown) => {
    if (!isOpen) return;
    close();
    onEnd(failure);
  };

  subscription = client
    .subscribe({ query: query as TypedDocumentNode<Data>, variables, fetchPolicy: 'no-cache', errorPolicy })
    .subscribe({
      next: ({ data, error }) => (data ? onData(data as Data) : end(error)),
      error: end,
      complete: end,
    });
  if (!isOpen) subscription.unsubscribe();
  return close;
}
