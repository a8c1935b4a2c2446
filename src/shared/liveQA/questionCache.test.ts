/*
 * Tests how the question cache merges data that arrives late, incomplete or twice. Each test fills
 * a fresh cache with one question, applies pushed questions, responses or refetched lists, and
 * reads the list back the way the app does.
 */
import { createCache } from '@/graphql/cache/cache';
import type { Question } from '@/graphql/operations/liveQA';
import {
  getAllQuestionCacheData,
  getAllQuestionsRequest,
  receiveOwnQuestion,
  receiveQuestion,
  writeAllQuestions,
  writeCurrentQuestion,
} from './questionCache';

const request = getAllQuestionsRequest('event', 'session');
const cached: Question = {
  __typename: 'Question',
  id: 'first',
  eventId: 'event',
  sessionId: 'session',
  attendeeId: 'ada',
  attendeeName: null,
  firstName: null,
  lastName: null,
  isAnonymous: true,
  text: 'Why?',
  answer: null,
  status: 'approved',
  voteCount: 5,
  createDateTime: '10:00',
  statusChangeDateTime: '10:05',
  displayDateTime: null,
  isCurrentQuestion: false,
  isVoted: true,
};
const display = {
  __typename: 'CurrentQuestion',
  currentQuestionType: 'unset',
  livePollQuestion: null,
  sessionQaQuestion: null,
} as const;

/**
 * `list` reads the cache again on each call, so it shows writes made after this function returned.
 */
function cacheWith(question: Question) {
  const cache = createCache();
  writeAllQuestions(cache, request, { qaQuestions: { questions: [question] }, currentQuestion: display });
  return { cache, list: () => getAllQuestionCacheData(cache, request)?.qaQuestions?.questions };
}

// The last column holds just the fields that should differ from `cached`. In the last row, 4 votes
// against the cached 5 make the question outdated, but its status time of 10:06 is later than
// 10:05. So the status is taken and the count stays 5.
test.each<[string, Partial<Question>, boolean, Partial<Question>]>([
  ["keeps the user's marks", { attendeeId: null, isVoted: null, voteCount: 6 }, true, { voteCount: 6 }],
  ['with fewer votes is ignored', { voteCount: 4, answer: 'So.' }, false, {}],
  ['with an earlier status is ignored', { status: 'pending', statusChangeDateTime: '10:00' }, false, {}],
  [
    'that a vote has overtaken still brings its status',
    { voteCount: 4, status: 'declined', statusChangeDateTime: '10:06' },
    false,
    { status: 'declined', statusChangeDateTime: '10:06' },
  ],
])('a pushed question %s', (_, pushed, isNews, expected) => {
  const { cache, list } = cacheWith(cached);
  expect(receiveQuestion(cache, { ...cached, ...pushed })).toBe(isNews);
  expect(list()).toEqual([{ ...cached, ...expected }]);
});

test("a refetched list replaces only changed questions, and survives the cache's garbage collection", () => {
  const { cache, list } = cacheWith(cached);
  const before = list()?.[0];
  const write = (questions: Question[]) =>
    writeAllQuestions(cache, request, { qaQuestions: { questions }, currentQuestion: display });
  write([{ ...cached }, { ...cached, id: 'second' }]);
  // `toBe` compares identity: writing equal fields must leave the cached object itself in place,
  // even though the list has grown.
  expect(list()?.[0]).toBe(before);
  const voted = { ...cached, id: 'second', voteCount: 6 };
  write([voted]);
  // Garbage collection removes entries that nothing refers to. The question survives if the list
  // holds a real reference to it.
  cache.gc();
  expect(list()).toEqual([voted]);
});

test("a late response to the user's vote marks it, but doesn't bring back older data", () => {
  const { cache, list } = cacheWith({ ...cached, attendeeId: null, isVoted: false });
  // With 2 votes against 5, the response is outdated. Its author and vote are still merged into
  // the cached question, whose count stays 5.
  receiveOwnQuestion(cache, { ...cached, voteCount: 2 });
  expect(list()).toEqual([cached]);
});

test('a question that is only known from the live display is added to the list once', () => {
  const { cache, list } = cacheWith(cached);
  const second = { ...cached, id: 'second' };
  // Gives the second question a cache entry without listing it. The first `receiveQuestion` must
  // therefore check the list rather than the entry, and the second call must find the id there.
  writeCurrentQuestion(cache, 'event', 'session', { ...display, sessionQaQuestion: second });
  receiveQuestion(cache, second);
  receiveQuestion(cache, second);
  expect(list()).toEqual([cached, second]);
});
