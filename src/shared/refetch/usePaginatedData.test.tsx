import { ApolloLink, gql, type OperationVariables } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Observable } from 'rxjs';
import { createApolloClient } from '@/graphql/createApolloClient';
import { usePaginatedData } from './usePaginatedData';

jest.mock('./useRefetch', () => ({ useRefetch: () => undefined }));

interface SpeakersResult {
  speakers: { names: string[]; pageInfo: { cursor: string; hasNextPage: boolean } };
}

const SPEAKERS = gql`
  query getSpeakers($letter: String, $limit: Int, $cursor: String) {
    speakers(letter: $letter, limit: $limit, cursor: $cursor) { names pageInfo { cursor hasNextPage } }
  }
`;

const requests: OperationVariables[] = [];

/** Speakers who were added at the top of the list. */
let newcomers: string[] = [];

/** Responses that the test holds back. Undefined lets the service respond at once. */
let pendingResponses: (() => void)[] | undefined;

/** Returns five speakers for each letter, in pages whose cursor is the last name. */
const service = new ApolloLink(({ variables }) => {
  requests.push(variables);
  const { letter, limit, cursor } = variables;
  const all = [...newcomers, ...[1, 2, 3, 4, 5].map((number) => `${letter}${number}`)];
  const start = cursor ? all.indexOf(cursor) + 1 : 0;
  const names = all.slice(start, start + limit);
  const pageInfo = { cursor: names[names.length - 1], hasNextPage: start + limit < all.length };
  return new Observable((client) => {
    const respond = () => {
      client.next({ data: { speakers: { names, pageInfo } } });
      client.complete();
    };
    if (pendingResponses) pendingResponses.push(respond);
    else respond();
  });
});

const client = createApolloClient(service, {});

const wrapper = ({ children }: { children: ReactNode }) => (
  <ApolloProvider client={client}>{children}</ApolloProvider>
);

const useSpeakers = ({ letter }: { letter: string }) =>
  usePaginatedData<SpeakersResult, string>({
    query: SPEAKERS,
    variables: { letter, limit: 2 },
    getValueFromObject: (data) =>
      data && { paginatedData: data.speakers.names, pageInfo: data.speakers.pageInfo },
    setValue: (data, names) => ({ speakers: { ...data.speakers, names } }),
  });

const renameOnSecondPage = (letter: string, names: string[]) =>
  act(() => {
    const secondPage = { query: SPEAKERS, variables: { letter, limit: 2, cursor: `${letter}2` } };
    client.cache.updateQuery<SpeakersResult>(secondPage, (page) => {
      if (page) return { speakers: { ...page.speakers, names } };
    });
  });

test('pages are loaded in order, each of them once', async () => {
  const { result, rerender } = renderHook(useSpeakers, { wrapper, initialProps: { letter: 'a' } });
  const expectNames = (...names: string[]) =>
    waitFor(() => expect(result.current.paginatedData).toEqual(names));
  await expectNames('a1', 'a2');

  const { getNextPage } = result.current;
  await act(() => Promise.all([getNextPage(), getNextPage()]));
  await expectNames('a1', 'a2', 'a3', 'a4');

  renameOnSecondPage('a', ['a3', 'Ada']);
  await expectNames('a1', 'a2', 'a3', 'Ada');

  await act(() => result.current.refetchAllPages());
  // The first request for the second page only finds out that the page has changed. The second one writes it to the
  // cache.
  expect(requests.slice(-3).map(({ cursor }) => cursor)).toEqual([undefined, 'a2', 'a2']);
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

test('during a refetch, a list keeps its length and shows changes', async () => {
  const { result } = renderHook(useSpeakers, { wrapper, initialProps: { letter: 'c' } });
  await waitFor(() => expect(result.current.paginatedData).toEqual(['c1', 'c2']));
  await act(() => result.current.getNextPage());

  newcomers = ['c0'];
  pendingResponses = [];
  const respondNext = () => act(async () => pendingResponses?.shift()?.());
  act(() => void result.current.refetchAllPages());
  renameOnSecondPage('c', ['c3', 'Cleo']);
  await waitFor(() => expect(result.current.paginatedData).toContain('Cleo'));
  await respondNext();
  expect(result.current.paginatedData).toEqual(['c1', 'c2', 'c3', 'Cleo']);
  await respondNext();
  expect(result.current.paginatedData).toEqual(['c0', 'c1', 'c2', 'c3']);
});
