import { setTimeout as wait } from 'node:timers/promises';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { ApolloLink } from '@apollo/client';
import type { DocumentNode } from 'graphql';
import { createApolloClient } from '../createApolloClient';
import { GET_EVENT_SURVEY_LINK } from '../operations/events';
import { ME_QUERY } from '../operations/users';
import { createCache, getCacheKey } from './cache';

test.each([
  [{ __typename: 'Session', id: 'S1' }, 'Session:S1'],
  [{ __typename: 'PollQuestionChoice', choiceId: 'C1', id: 'other' }, 'PollQuestionChoice:C1'],
  [{ __typename: 'PollQuestionChoiceResult', choiceId: 'C1' }, 'PollQuestionChoiceResult:C1'],
  [{ __typename: 'AttendeePoll', title: 'without its id' }, undefined],
  [
    { __typename: 'FloorPlanMarkerLocation', type: 'SESSION', id: 'L1' },
    'FloorPlanMarkerLocation:SESSION:L1',
  ],
  [
    { __typename: 'FloorPlanMarkerLocation', type: 'OTHER', id: '', name: 'Bar on top' },
    'FloorPlanMarkerLocation:OTHER:Baron top',
  ],
  [{ __typename: 'Coordinates', x: 1, y: 2 }, undefined],
])('%j is cached as %s', (entity, key) => {
  expect(getCacheKey(entity)).toBe(key);
});

test("two queries for `me` keep each other's fields in the cache", () => {
  const cache = createCache();
  const me = (fields: object, event: object) => ({
    me: { __typename: 'Me', ...fields, event: { __typename: 'MyEvent', ...event } },
  });
  const results = new Map<DocumentNode, object>([
    [ME_QUERY, me({ id: 'A1', address: null, virtual: false }, { format: 'Hybrid' })],
    [
      GET_EVENT_SURVEY_LINK,
      me({}, { links: { __typename: 'EventLinks', surveys: 'https://surveys.example' } }),
    ],
  ]);
  for (const [query, data] of results) cache.writeQuery({ query, data });
  for (const [query, data] of results) expect(cache.readQuery({ query })).toEqual(data);
});

test('an unused client leaves none of its documents in memory', async () => {
  setFlagsFromString('--expose-gc');
  const collectGarbage: () => void = runInNewContext('gc');
  // Hermes, the phones' engine, lacks `WeakRef`, so the project's types don't declare it.
  const refer: (target: object) => { deref(): unknown } = runInNewContext('(target) => new WeakRef(target)');
  const prepareQuery = () =>
    refer(createApolloClient(ApolloLink.empty(), {}).documentTransform.transformDocument(ME_QUERY));

  const document = prepareQuery();
  await wait(0);
  collectGarbage();
  expect(document.deref()).toBeUndefined();
});
