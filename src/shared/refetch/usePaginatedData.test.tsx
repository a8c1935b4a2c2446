import { ApolloLink, gql, type OperationVariables } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { of } from 'rxjs';
import { assembleClient } from '@/graphql/assembleClient';
import { usePaginatedData } from './usePaginatedData';

jest.mock('./useRefetch', () => ({ useRefetch: () => undefined }));

interface Answer {
  speakers: { names: string[]; pageInfo: { cursor: string; hasNextPage: boolean } };
}

const SPEAKERS = gql`
  query getSpeakers($letter: String, $limit: Int, $cursor: String) {
    speakers(letter: $letter, limit: $limit, cursor: $cursor) { names pageInfo { cursor hasNextPage } }
  }
`;

const requests: OperationVariables[] = [];

/** Five speakers for each letter, in pages whose cursor is the last name. */
const service = new ApolloLink(({ variables }) => {
  requests.push(variables);
  const { letter, limit, cursor } = variables;
  const all = [1, 2, 3, 4, 5].map((number) => `${letter}${number}`);
  const start = cursor ? all.indexOf(cursor) + 1 : 0;
  const names = all.slice(start, start + limit);
  const pageInfo = { cursor: names[names.length - 1], hasNextPage: start + limit < all.length };
  return of({ data: { speakers: { names, pageInfo } } });
});

const client = assembleClient(service, {});

const wrapper = ({ children }: { children: ReactNode }) => (
  <ApolloProvider client={client}>{children}</ApolloProvider>
);

const useSpeakers = ({ letter }: { letter: string }) =>
  usePaginatedData<Answer, string>({
    query: SPEAKERS,
    variables: { letter, limit: 2 },
    getValueFromObject: (data) =>
      data && { paginatedData: data.speakers.names, pageInfo: data.speakers.pageInfo },
    setValue: (data, names) => ({ speakers: { ...data.speakers, names } }),
  });

test('pages follow one another, each of them once', async () => {
  const { result, rerender } = renderHook(useSpeakers, { wrapper, initialProps: { letter: 'a' } });
  const expectNames = (...names: string[]) =>
    waitFor(() => expect(result.current.paginatedData).toEqual(names));
  await expectNames('a1', 'a2');

  const { getNextPage } = result.current;
  await act(() => Promise.all([getNextPage(), getNextPage()]));
  await expectNames('a1', 'a2', 'a3', 'a4');

  const secondPage = { query: SPEAKERS, variables: { letter: 'a', limit: 2, cursor: 'a2' } };
  act(() => {
    client.cache.updateQuery<Answer>(secondPage, (page) => {
      if (page) return { speakers: { ...page.speakers, names: ['a3', 'Ada'] } };
    });
  });
  await expectNames('a1', 'a2', 'a3', 'Ada');

  await act(() => result.current.refetchAllPages());
  expect(requests.slice(-2).map(({ cursor }) => cursor)).toEqual([undefined, 'a2']);
  await expectNames('a1', 'a2', 'a3', 'a4');

  await act(() => result.current.getNextPage());
  await expectNames('a1', 'a2', 'a3', 'a4', 'a5');
  expect(result.current.hasNextPage).toBe(false);

  rerender({ letter: 'b' });
  await expectNames('b1', 'b2');
  await act(() => getNextPage());
  await act(() => result.current.getNextPage());
  await expectNames('b1', 'b2', 'b3', 'b4');
});
