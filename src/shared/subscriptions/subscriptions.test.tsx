/*
 * Runs the subscription hooks against a client whose link answers each subscription with an rxjs
 * `Subject`, so that the tests can play the service: they send data, fail, and count how often a
 * hook has subscribed. Fake timers step through the delays. The helpers act on the last entry of
 * `opened`, which is emptied before each test.
 */
import { ApolloLink, gql } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppState } from 'react-native';
import { Subject } from 'rxjs';
import { createApolloClient } from '@/graphql/createApolloClient';
import { useLiveStatusSubscription } from '../webcasts/useLiveStatusSubscription';
import { useRecoverableSubscription } from './useRecoverableSubscription';
import { useWebsocketSubscriptionsHandler } from './useWebsocketSubscriptionsHandler';

const QUESTIONS = gql`subscription onQuestion($sessionId: ID) { question(sessionId: $sessionId) }`;
const request = { query: QUESTIONS, variables: { sessionId: 's1' } };

/** The subscriptions that the service has received, the latest last. */
let opened: Subject<ApolloLink.Result>[];

const link = new ApolloLink(() => {
  const subscription = new Subject<ApolloLink.Result>();
  opened.push(subscription);
  return subscription;
});

const client = createApolloClient(link, {});

const wrapper = ({ children }: { children: ReactNode }) => (
  <ApolloProvider client={client}>{children}</ApolloProvider>
);

beforeEach(() => {
  opened = [];
  jest.useFakeTimers();
});

afterEach(() => jest.useRealTimers());

const latest = () => opened[opened.length - 1];
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const say = (question: string) => act(() => latest()?.next({ data: { question } }));
const failWith = (message: string) => act(() => latest()?.error(new Error(message)));

test('a subscription is reopened after every failure', () => {
  const onData = jest.fn();
  const { result, unmount } = renderHook(
    () => useWebsocketSubscriptionsHandler({ ...request }, 'questions', false, true, true, onData),
    { wrapper },
  );
  say('Why?');
  // An empty message has to be told apart from no error, so the hook must return '' and not
  // undefined while it waits.
  for (const [index, message] of ['Socket closed', '', ''].entries()) {
    failWith(message);
    expect(result.current[0]).toBe(message);
    // One millisecond before the 5 seconds are over, nothing has been reopened yet.
    pass(4_999);
    expect(opened).toHaveLength(index + 1);
    pass(1);
    expect(opened).toHaveLength(index + 2);
    expect(result.current[0]).toBeUndefined();
  }
  // The data came from the first subscription and has outlived three failures.
  expect(result.current[1]).toEqual({ question: 'Why?' });
  say('How?');
  expect(onData.mock.calls.map(([, data, topic]) => [data, topic])).toEqual([
    [{ question: 'Why?' }, 'questions'],
    [{ question: 'How?' }, 'questions'],
  ]);
  unmount();
  expect(latest()?.observed).toBe(false);
});

test('a recoverable subscription gives up after three failures in a row', async () => {
  // The first time the hook gives up, it is told to start again, and after that to stop.
  const onFailure = jest.fn().mockReturnValueOnce(true).mockReturnValue(false);
  const onRecovered = jest.fn();
  renderHook(
    () => useRecoverableSubscription({ ...request }, false, true, undefined, onFailure, onRecovered),
    { wrapper },
  );
  const fail = async () => {
    failWith('AMQJS0008I Socket closed.');
    // The answer of `onFailure` is awaited in the hook, so pending promises have to settle before
    // the clock moves on.
    await act(async () => undefined);
  };

  await fail();
  pass(3_000);
  await fail();
  pass(3_000);
  // Data resets the count of failures. Without that, the next failure would already be the third.
  say('Why?');
  expect(onRecovered).toHaveBeenCalledTimes(1);

  for (const pause of [3_000, 3_000, 0]) {
    await fail();
    pass(pause);
  }
  expect(onFailure.mock.calls).toEqual([['AMQJS0008I', 3, request]]);
  // One initial subscription, two reopened before the data, two after it, and one restart without
  // a delay make six.
  expect(opened).toHaveLength(6);

  // No data arrives this time: lasting for 3 seconds is enough to count as recovered.
  pass(3_000);
  expect(onRecovered).toHaveBeenCalledTimes(2);
  for (const pause of [3_000, 3_000, 60_000]) {
    await fail();
    pass(pause);
  }
  expect(onFailure).toHaveBeenCalledTimes(2);
  // Two more retries make eight, and even a minute later no other follows.
  expect(opened).toHaveLength(8);
});

test('after three failures, the subscription to live streams restarts later, and callers can catch up', async () => {
  AppState.currentState = 'active';
  const onGiveUp = jest.fn();
  const onRecovered = jest.fn();
  const options = { variables: { eventId: 'e1' }, skip: false, onStatus: jest.fn(), onGiveUp, onRecovered };
  renderHook(() => useLiveStatusSubscription(options), { wrapper });
  for (const pause of [3_000, 3_000, 0]) {
    failWith('Too many subscriptions');
    await act(async () => undefined);
    pass(pause);
  }
  expect(onGiveUp).toHaveBeenCalledTimes(1);
  expect(opened).toHaveLength(3);

  // The fourth subscription gets no data either, so `onRecovered` has to follow from time alone.
  pass(40_000);
  expect(opened).toHaveLength(4);
  expect(onRecovered).toHaveBeenCalledTimes(1);
});
