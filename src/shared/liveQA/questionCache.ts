import type { ApolloCache, ApolloClient, Reference, StoreObject } from '@apollo/client';
import { canonicalStringify } from '@apollo/client/utilities';
import { type CacheStore, getCache, getCacheId } from '@/graphql/cache/cacheEntries';
import {
  type AllQuestions,
  GET_ALL_QUESTIONS,
  GET_CURRENT_QUESTION,
  GET_SESSION_SETTINGS_FOR_ATTENDEE,
  type LiveDisplay,
  QUESTION_ATTRIBUTES,
  type Question,
  type SessionSettings,
} from '@/graphql/operations/liveQA';
import { remoteGql } from '@/services/gql';
import { yieldToEventLoop } from '@/services/wait';
import { QUESTION_LIMIT } from './constants';

/** For each running request for a session's list: the ids of the questions that have changed since it was sent. */
const pendingReads = new Set<Set<string>>();

/**
 * Selects only ids, which votes don't change. So Apollo's cache returns its memoized result, however many votes arrive.
 */
const LISTED_IDS = remoteGql(`
  query getQuestionIds($eventId: ID!, $sessionId: ID!, $limit: Int) {
    getQuestions(eventId: $eventId, sessionId: $sessionId, limit: $limit) { items { id __typename } }
  }
`);

const entryOf = (questionId: string) => ({
  id: getCacheId('Question', questionId),
  fragment: QUESTION_ATTRIBUTES,
});

export const getAllQuestionsRequest = (eventId: string, sessionId: string) => ({
  query: GET_ALL_QUESTIONS,
  variables: { eventId, sessionId, limit: QUESTION_LIMIT },
});

export const getQuestion = (store: CacheStore, questionId: string): Question | null =>
  getCache(store).readFragment(entryOf(questionId));

type ListRequest = ReturnType<typeof getAllQuestionsRequest>;
type StoredList = { items: Reference[] } | null;

/** Returns the field name under which Apollo's cache stores a session's list. */
const listFieldOf = ({ variables }: ListRequest) => `getQuestions(${canonicalStringify(variables)})`;

/**
 * Returns a session's questions from the cache, including optimistic updates. A question has only scalar fields, so its
 * cache entry is the question itself. Taking hundreds of entries as they are is many times faster than `readQuery`,
 * which reads them field by field.
 */
export function getAllQuestionCacheData(store: CacheStore, request: ListRequest): AllQuestions | null {
  const cache = getCache(store);
  const display = cache.readQuery({ ...request, query: GET_CURRENT_QUESTION, optimistic: true });
  if (!display) return null;
  const entries = cache.extract(true) as Record<string, Question> & {
    ROOT_QUERY: Record<string, StoredList>;
  };
  const list = entries.ROOT_QUERY[listFieldOf(request)];
  if (list === undefined) return null;
  const questions = list?.items.flatMap(({ __ref }) => entries[__ref] ?? []);
  return { ...display, qaQuestions: questions ? { questions } : null };
}

/** Writes a session's questions to the cache, each as a whole entry, as `getAllQuestionCacheData` reads them. */
export function writeAllQuestions(store: CacheStore, request: ListRequest, answer: AllQuestions): void {
  const cache = getCache(store);
  const { qaQuestions } = answer;
  const withEmptyList = { ...answer, qaQuestions: qaQuestions && { ...qaQuestions, questions: [] } };
  cache.writeQuery({ ...request, data: withEmptyList });
  if (!qaQuestions) return;
  cache.modify<Record<string, StoreObject>>({
    fields: {
      [listFieldOf(request)]: (list, { toReference }) => ({
        ...list,
        items: qaQuestions.questions.map((question) => toReference(question, true)),
      }),
    },
  });
}

/**
 * Loads a session's questions from the service into the cache. Questions that have changed since the request was sent
 * keep their newer state.
 */
export async function readAllQuestions(client: ApolloClient, request: ListRequest): Promise<void> {
  const changed = new Set<string>();
  pendingReads.add(changed);
  try {
    // With any other fetch policy, Apollo Client would read the result back after writing it to the cache. For a
    // session with many questions, that takes longer than the write.
    const { data } = await client.query({ ...request, fetchPolicy: 'no-cache' });
    await yieldToEventLoop();
    if (!data) return;
    const newer = [...changed].flatMap((id) => getQuestion(client, id) ?? []);
    writeAllQuestions(client, request, data);
    for (const question of newer) receiveOwnQuestion(client, question);
  } finally {
    pendingReads.delete(changed);
  }
}

/** Keeps what pushed questions lack: the user's vote, and that an anonymous question is the user's own. */
const keepUserFields = (question: Question, cached: Question | null): Question => ({
  ...question,
  attendeeId: cached?.attendeeId || question.attendeeId,
  isVoted: cached?.isVoted || question.isVoted,
});

/** Writes a question to the cache, and appends it to the session's list if the list lacks it. */
export function upsert(store: CacheStore, eventId: string, sessionId: string, question: Question): void {
  const cache = getCache(store);
  const { id, __typename } = question;
  const cached = getQuestion(cache, id);
  const request = { query: LISTED_IDS, variables: { eventId, sessionId, limit: QUESTION_LIMIT } };
  const list = cache.readQuery(request)?.getQuestions;
  if (!cached && !list && pendingReads.size === 0) return;
  for (const changed of pendingReads) changed.add(id);

  cache.writeFragment({ ...entryOf(id), data: keepUserFields(question, cached) });
  if (list && !list.items.some((listed) => listed.id === id)) {
    cache.writeQuery({
      ...request,
      data: { getQuestions: { ...list, items: [...list.items, { id, __typename }] } },
    });
  }
}

const isOutdatedData = (cached: Question, question: Question): boolean =>
  cached.voteCount > question.voteCount || cached.statusChangeDateTime > question.statusChangeDateTime;

/**
 * Caches a question that the service has sent, and returns whether it was up to date. From a question whose votes are
 * outdated, only a newer status is cached.
 */
export function receiveQuestion(store: CacheStore, question: Question): boolean {
  const { id, eventId, sessionId, status, statusChangeDateTime, displayDateTime, isCurrentQuestion } =
    question;
  const cached = getQuestion(store, id);
  if (!cached || !isOutdatedData(cached, question)) {
    upsert(store, eventId, sessionId, question);
    return true;
  }
  if (statusChangeDateTime > cached.statusChangeDateTime) {
    upsert(store, eventId, sessionId, {
      ...cached,
      status,
      statusChangeDateTime,
      displayDateTime,
      isCurrentQuestion,
    });
  }
  return false;
}

/**
 * Caches the service's response to the user's own action. A pushed question may be newer, but lacks the user's vote and
 * authorship, so at least these are taken from the response.
 */
export function receiveOwnQuestion(store: CacheStore, question: Question): void {
  if (receiveQuestion(store, question)) return;
  const cached = getQuestion(store, question.id);
  if (cached) upsert(store, cached.eventId, cached.sessionId, keepUserFields(cached, question));
}

export function writeCurrentQuestion(
  store: CacheStore,
  eventId: string,
  sessionId: string,
  liveDisplay: LiveDisplay,
): void {
  const question = liveDisplay.sessionQaQuestion;
  const sessionQaQuestion = question && keepUserFields(question, getQuestion(store, question.id));
  getCache(store).writeQuery({
    query: GET_CURRENT_QUESTION,
    variables: { eventId, sessionId },
    data: { currentQuestion: { ...liveDisplay, sessionQaQuestion } },
  });
}

/**
 * Caches settings from the subscription or a mutation. They don't say whether questions need approval, so
 * `useAutoModeration` keeps the last known value.
 */
export function writeSessionSettings(
  store: CacheStore,
  settings: Omit<SessionSettings, 'autoModerationEnabled'>,
): void {
  getCache(store).writeQuery({
    query: GET_SESSION_SETTINGS_FOR_ATTENDEE,
    variables: { sessionId: settings.sessionId },
    data: { getSessionSettingsForAttendee: { autoModerationEnabled: null, ...settings } },
  });
}

export function evictField(cache: ApolloCache, fieldName: string, args: Record<string, unknown>): void {
  cache.evict({ id: 'ROOT_QUERY', fieldName, args });
}

export const clearLiveQaQuestionsCache = (
  { cache }: ApolloClient,
  eventId: string,
  sessionId: string,
): void => evictField(cache, 'getQuestions', { eventId, limit: QUESTION_LIMIT, sessionId });

export const clearCurrentQuestionsCache = (
  { cache }: ApolloClient,
  eventId: string,
  sessionId: string,
): void => evictField(cache, 'getLiveDisplayQuestion', { eventId, sessionId });
