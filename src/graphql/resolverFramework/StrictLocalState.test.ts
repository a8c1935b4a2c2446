import { setTimeout as pause } from 'node:timers/promises';
import { ApolloLink, gql } from '@apollo/client';
import { createApolloClient } from '../createApolloClient';
import type { ResolverMap } from './resolverContext';

const clientWith = (resolvers: ResolverMap) => createApolloClient(ApolloLink.empty(), resolvers);

class ServiceRefusal extends Error {
  readonly statusCode = 423;
}

const refuse = () => {
  throw new ServiceRefusal('locked');
};

describe('a failing resolver', () => {
  const client = clientWith({
    Query: { event: () => ({ __typename: 'Event', id: 'E1', title: 'Fernlight' }) },
    Event: { user: refuse },
    Mutation: { verifyUser: refuse },
  });
  const query = gql`{ event @client { id title user { id } } }`;

  test('fails the operation with the error that it has thrown', async () => {
    await expect(client.query({ query })).rejects.toMatchObject({ statusCode: 423 });
    const mutation = gql`mutation { verifyUser @client { id } }`;
    await expect(client.mutate({ mutation })).rejects.toMatchObject({ statusCode: 423 });
  });

  test('keeps the other fields of an operation that accepts partial data', async () => {
    const context = { acceptsPartialData: true };
    const { data } = await client.query({ query, context, errorPolicy: 'all' });
    expect(data).toMatchObject({ event: { title: 'Fernlight', user: null } });
  });
});

test('records without a type are returned as stored, with null for missing fields', async () => {
  const client = clientWith({
    Query: {
      exhibitorBanners: () => ({
        allBanners: [{ id: 'B1', title: 'Hello', imageAsset: { assetUri: 'a.png' } }, { id: 'B2' }],
      }),
    },
  });
  const query = gql`{ exhibitorBanners @client { allBanners { id title imageAsset { assetUri } } } }`;

  const { data } = await client.query({ query });

  expect(data).toMatchObject({
    exhibitorBanners: {
      allBanners: [
        { id: 'B1', title: 'Hello', imageAsset: { assetUri: 'a.png' } },
        { id: 'B2', title: null, imageAsset: null },
      ],
    },
  });
});

test("a missing field is read from the same entity's cache entry, never from another item of the list", async () => {
  const rooms: Record<string, string | undefined>[] = [
    { id: 'S1', room: 'Hall' },
    { id: 'S2', room: 'Attic' },
  ];
  let order = ['S1', 'S2', 'S3'];
  const client = clientWith({
    Query: {
      sessions: () =>
        order.map((id) => ({ __typename: 'Session', ...(rooms.find((room) => room.id === id) ?? { id }) })),
    },
  });
  const query = gql`{ sessions @client { id room } }`;
  await client.query({ query });

  rooms.length = 0;
  order = ['S3', 'S2'];
  const { data } = await client.query({ query, fetchPolicy: 'network-only' });

  expect(data).toMatchObject({
    sessions: [
      { id: 'S3', room: null },
      { id: 'S2', room: 'Attic' },
    ],
  });
});

test("resolvers get the operation's context with the client and its cache", async () => {
  const seen: unknown[] = [];
  const client = clientWith({
    Query: {
      whoAsks: (_parent: object, args: object, { client: asking, cache, headers }) => {
        seen.push(args, asking, cache, headers);
        return 'you';
      },
    },
  });

  await client.query({
    query: gql`query { whoAsks(environment: $environment) @client }`,
    variables: { environment: 'production' },
    context: { headers: { from: 'screen' } },
  });

  expect(seen).toEqual([{ environment: 'production' }, client, client.cache, { from: 'screen' }]);
});

test("a query that doesn't select the id still follows changes of the entity", async () => {
  const client = clientWith({
    Query: { event: () => ({ __typename: 'Event', id: 'E1', title: 'Fernlight', startDate: 'today' }) },
  });
  const shown: unknown[] = [];
  const screens = [gql`{ event @client { startDate } }`, gql`{ event @client { id title } }`].map((query) =>
    client.watchQuery({ query }).subscribe(({ data }) => data && shown.push(data)),
  );
  await pause(20);

  const fragment = gql`fragment Dates on Event { startDate }`;
  client.writeFragment({ id: 'Event:E1', fragment, data: { startDate: 'tomorrow' } });
  await pause(20);
  for (const screen of screens) screen.unsubscribe();

  expect(shown).toMatchObject([
    { event: { startDate: 'today' } },
    { event: { title: 'Fernlight' } },
    { event: { startDate: 'tomorrow' } },
  ]);
});
