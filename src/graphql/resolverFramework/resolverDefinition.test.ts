import { setTimeout as pause } from 'node:timers/promises';
import type { TypedDocumentNode } from '@apollo/client';
import { ApolloLink, gql } from '@apollo/client';
import { closeEventDatabase, type EventContextValue, getEventContext } from '@/database/eventDatabase';
import { waitUntil } from '@/testing/waitUntil';
import { getCacheMonitor, refreshAllCachedEntries, startCacheMonitors } from '../cache/cacheMonitors';
import { createApolloClient } from '../createApolloClient';
import { injectContextIntoResolvers } from '../resolvers/injectContext';
import { getModel, syncGatewayFields } from './models';
import type { CacheMonitor } from './resolverContext';
import { createResolverDefinition } from './resolverDefinition';

const SPEAKER_FRAGMENT: TypedDocumentNode<{ name: string | null }> = gql`
  fragment SpeakerFields on Speaker {
    id name greeting
  }
`;

const GET_SPEAKER: TypedDocumentNode<{ event: { speaker: unknown } }> = gql`
  query getSpeaker($id: ID!, $locale: String) {
    event @client {
      speaker(id: $id, locale: $locale) @client {
        ...SpeakerFields
      }
    }
  }
  ${SPEAKER_FRAGMENT}
`;

const errors: unknown[][] = [];

const defineSpeaker = (settings: {
  optimizeWithCache?: boolean;
  subscriptionType?: 'query' | 'documentChanges';
}) =>
  createResolverDefinition({
    gqlType: 'Speaker',
    cbType: 'Speaker',
    fragment: SPEAKER_FRAGMENT,
    queryDataLocators: ['event', 'speaker'],
    getEventIdAndIdFromResolverArgs: (event: { id: string }, { id, locale }: SpeakerArgs) => ({
      eventId: event.id,
      id,
      locale,
    }),
    loadFromRemote: async (_eventId, id, { eventDatabase }, locale = 'en-US') => {
      const speaker = await eventDatabase.getDocument('Speaker', id);
      return speaker && { ...speaker, greeting: locale === 'de-DE' ? 'Hallo' : 'Hello' };
    },
    getDataFromRemoteResponse: (speaker) => getModel(speaker, { name: null }, 'Speaker', syncGatewayFields),
    logger: { error: (...entry) => void errors.push(entry) },
    ...settings,
  });

interface SpeakerArgs {
  id: string;
  locale?: string;
}

let context: EventContextValue;

beforeEach(async () => {
  errors.length = 0;
  context = await getEventContext('production', 'E1');
  await context.eventDatabase.saveDocument('Speaker', 'P1', { id: 'P1', name: 'Ada', channels: ['x'] });
});

afterEach(async () => {
  await closeEventDatabase('production', 'E1');
  await context.eventDatabase.deleteDatabase();
});

function openEvent(speaker: ReturnType<typeof defineSpeaker>) {
  const client = createApolloClient(ApolloLink.empty(), {
    Query: { event: () => ({ __typename: 'Event', id: 'E1' }) },
    Event: injectContextIntoResolvers({ speaker: speaker.resolver }, context),
  });
  const ask = async (variables: Partial<SpeakerArgs> = {}) => {
    const result = await client.query({
      query: GET_SPEAKER,
      variables: { id: 'P1', ...variables },
      fetchPolicy: 'network-only',
    });
    return result.data?.event.speaker;
  };
  const cached = () => speaker.readFromCache(client, 'Speaker:P1');
  return { client, ask, cached };
}

const rename = (name: string) => context.eventDatabase.updateDocument('Speaker', 'P1', { name });

test("a query returns the current data of the open event's documents", async () => {
  const { ask } = openEvent(defineSpeaker({}));

  expect(await ask()).toEqual({ __typename: 'Speaker', id: 'P1', name: 'Ada', greeting: 'Hello' });
  await rename('Grace');
  expect(await ask()).toMatchObject({ name: 'Grace' });
  expect(await ask({ id: 'nobody' })).toBeNull();
});

test('with `optimizeWithCache`, a cached entity is loaded again only for queries with a locale', async () => {
  const { ask, cached } = openEvent(defineSpeaker({ optimizeWithCache: true }));
  await ask();
  await rename('Grace');

  expect(await ask()).toMatchObject({ name: 'Ada', greeting: 'Hello' });
  expect(await ask({ locale: 'de-DE' })).toMatchObject({ name: 'Grace', greeting: 'Hallo' });
  expect(cached()).toMatchObject({ name: 'Grace', greeting: 'Hallo' });
});

test('a query without an id fails, and the error is logged', async () => {
  const { ask } = openEvent(defineSpeaker({}));

  await expect(ask({ id: '' })).rejects.toThrow('No id returned in params');
  expect(errors).toEqual([['Speaker resolver errored.', 'No id returned in params']]);
});

test('entries can be removed from the cache one by one, or all of a type at once', async () => {
  const speaker = defineSpeaker({});
  const { client, ask, cached } = openEvent(speaker);
  const { cache } = client;
  await ask();

  speaker.removeItemFromCache(cache, 'P2');
  expect(cached()).not.toBeNull();
  speaker.removeItemFromCache(cache, 'P1');
  expect(cached()).toBeNull();

  await ask();
  speaker.removeAllItemsFromCache(cache);
  expect(Object.keys(cache.extract() as object)).not.toContainEqual(expect.stringMatching(/^Speaker:/));
});

describe('a cache monitor', () => {
  test.each(['query', 'documentChanges'] as const)(
    'with subscription type "%s" updates the cached entity of a changed document',
    async (type) => {
      const speaker = defineSpeaker({ subscriptionType: type });
      const { client, ask, cached } = openEvent(speaker);
      await ask();
      const stop = startCacheMonitors([getCacheMonitor(speaker)], client, context);
      await pause(20);

      await rename('Grace');
      await waitUntil(() => cached()?.name === 'Grace');
      await stop();

      await rename('Mary');
      await pause(50);
      expect(cached()).toMatchObject({ name: 'Grace' });
    },
  );

  test('updates open screens when an entity is deleted, and when it returns', async () => {
    const speaker = defineSpeaker({ subscriptionType: 'documentChanges' });
    const { client, ask, cached } = openEvent(speaker);
    await ask();
    const shown: unknown[] = [];
    const screen = client
      .watchQuery({ query: GET_SPEAKER, variables: { id: 'P1' } })
      .subscribe(({ data }) => data && shown.push(data.event?.speaker));
    const stop = startCacheMonitors([getCacheMonitor(speaker)], client, context);
    await waitUntil(() => shown.length > 0);

    await context.eventDatabase.deleteDocument('Speaker', 'P1');
    await waitUntil(() => cached() === null && shown.at(-1) === null);
    await context.eventDatabase.saveDocument('Speaker', 'P1', { id: 'P1', name: 'Back', channels: ['x'] });
    await waitUntil(() => shown.at(-1) !== null);

    screen.unsubscribe();
    await stop();
  });

  test('updates a screen that was opened before its entity arrived, even if another screen has cached the entity since', async () => {
    const speaker = defineSpeaker({ subscriptionType: 'documentChanges' });
    const { client, ask } = openEvent(speaker);
    const stop = startCacheMonitors([getCacheMonitor(speaker)], client, context);
    const shown: unknown[] = [];
    const held = holdNextRead();
    const page = client
      .watchQuery({ query: GET_SPEAKER, variables: { id: 'P2' } })
      .subscribe(({ data }) => data && shown.push(data.event?.speaker));
    const release = await held;

    await context.eventDatabase.saveDocument('Speaker', 'P2', { id: 'P2', name: 'Late' });
    await ask({ id: 'P2', locale: 'de-DE' });
    release();
    await waitUntil(() => shown.at(-1));

    page.unsubscribe();
    await stop();
  });

  test('loads a changed entity only if it is cached, or was cached before', async () => {
    const speaker = defineSpeaker({ subscriptionType: 'documentChanges' });
    const { client, ask, cached } = openEvent(speaker);
    const { eventDatabase } = context;
    const readSpy = jest.spyOn(eventDatabase, 'getDocument');
    const stop = startCacheMonitors([getCacheMonitor(speaker)], client, context);
    await pause(20);

    await eventDatabase.saveDocument('Speaker', 'P2', { id: 'P2', name: 'Unasked' });
    await pause(50);
    expect(readSpy).not.toHaveBeenCalled();

    await ask();
    await eventDatabase.deleteDocument('Speaker', 'P1');
    await waitUntil(() => cached() === null);
    await eventDatabase.saveDocument('Speaker', 'P1', { id: 'P1', name: 'Back' });
    await waitUntil(() => cached()?.name === 'Back');
    await stop();
  });

  /** Delays the next read of a speaker: it reads the document at once, but returns it only when released. */
  function holdNextRead() {
    const { eventDatabase } = context;
    const getDocument = eventDatabase.getDocument.bind(eventDatabase);
    return new Promise<() => void>((hasRead) => {
      const spy = jest.spyOn(eventDatabase, 'getDocument').mockImplementation(async (type, id) => {
        if (type !== 'Speaker') return getDocument(type, id);
        spy.mockRestore();
        const document = await getDocument(type, id);
        await new Promise<void>((release) => hasRead(release));
        return document;
      });
    });
  }

  test.each(['query', 'documentChanges'] as const)(
    'with subscription type "%s" corrects the outdated result of a query that was already running',
    async (subscriptionType) => {
      const speaker = defineSpeaker({ subscriptionType });
      const { client, ask, cached } = openEvent(speaker);
      const stop = startCacheMonitors([getCacheMonitor(speaker)], client, context);
      const held = holdNextRead();
      const result = ask();
      const release = await held;

      await rename('Grace');
      await pause(0);
      release();
      await result;

      await waitUntil(() => cached()?.name === 'Grace');
      await stop();
    },
  );

  test('keeps the result of the latest refresh, even if an earlier one finishes after it', async () => {
    const speaker = defineSpeaker({});
    const { client, cached } = openEvent(speaker);
    const refresh = () => speaker.updateCacheWithId(client, 'production', 'E1', 'P1');
    const held = holdNextRead();
    const earlier = refresh();
    const release = await held;

    await rename('Grace');
    await refresh();
    release();
    await earlier;

    expect(cached()).toMatchObject({ name: 'Grace' });
  });

  test('is also stopped if it has not finished starting', async () => {
    const steps: string[] = [];
    const monitor =
      (name: string, delay: number): CacheMonitor =>
      async () => {
        await pause(delay);
        steps.push(`start ${name}`);
        return { stop: async () => void steps.push(`stop ${name}`) };
      };
    const unavailable: CacheMonitor = async () => undefined;
    const { client } = openEvent(defineSpeaker({}));

    await startCacheMonitors([monitor('slow', 20), unavailable, monitor('fast', 0)], client, context)();

    expect(steps).toEqual(['start fast', 'start slow', 'stop slow', 'stop fast']);
  });
});

test("many entries are refreshed in batches, and a failed batch doesn't stop the others", async () => {
  const speaker = defineSpeaker({});
  const { client } = openEvent(speaker);
  for (let index = 0; index < 250; index += 1) {
    const entry = { __typename: 'Speaker', id: `P${index}`, name: null, greeting: 'Hello' };
    speaker.writeToCache(client, entry.id, entry);
  }
  const updateCacheWithIds = jest.fn().mockRejectedValueOnce(new Error('Unreadable'));

  await expect(refreshAllCachedEntries({ ...speaker, updateCacheWithIds }, client, context)).rejects.toThrow(
    'Unreadable',
  );
  expect(updateCacheWithIds.mock.calls.map((call) => call.at(-1).length)).toEqual([100, 100, 50]);
});
