import { ApolloLink, gql } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { createApolloClient } from './createApolloClient';
import { useUnwatchedQuery } from './useUnwatchedQuery';

const query = gql`query getEvents($page: Int) { events(page: $page) @client }`;

test('an outdated result is ignored, and a failed refetch keeps the data', async () => {
  const requests = new Map<number, { resolve: (answer: string) => void; reject: (failure: Error) => void }>();
  const client = createApolloClient(ApolloLink.empty(), {
    Query: {
      events: (_parent: object, { page }: { page: number }) =>
        new Promise((resolve, reject) => requests.set(page, { resolve, reject })),
    },
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  );
  const { result } = renderHook(() => useUnwatchedQuery(query, { variables: { page: 1 } }), { wrapper });
  const refetch = async (page: number) => {
    act(() => result.current.refetch({ variables: { page } }));
    await waitFor(() => expect(requests.has(page)).toBe(true));
  };

  await refetch(2);
  await act(async () => requests.get(2)?.resolve('second'));
  await act(async () => requests.get(1)?.resolve('first'));
  expect(result.current).toMatchObject({ loading: false, data: { events: 'second' } });

  await refetch(3);
  expect(result.current).toMatchObject({ loading: true, data: { events: 'second' } });
  await act(async () => requests.get(3)?.reject(new Error('no luck')));
  expect(result.current).toMatchObject({
    loading: false,
    data: { events: 'second' },
    error: { message: 'no luck' },
  });
});
