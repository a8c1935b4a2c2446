import type { ApolloCache } from '@apollo/client';
import { getCacheId } from '@/graphql/cache/cacheEntries';
import {
  GET_CURRENT_QUESTION,
  POLL_ATTRIBUTES_WITH_MY_CHOICES,
  POLL_QUESTION_ATTRIBUTES,
  type PollQuestion,
} from '@/graphql/operations/polls';
import type { ResultOf, VariablesOf } from '@/services/gql';

type Session = VariablesOf<typeof GET_CURRENT_QUESTION>;
type StatusChange = Omit<PollQuestion['status'], '__typename'> & { questionId: string };

const questionEntry = (questionId: string) => ({
  id: getCacheId('PollQuestion', questionId),
  fragment: POLL_QUESTION_ATTRIBUTES,
});

export const getQuestion = (cache: ApolloCache, questionId: string): PollQuestion | null =>
  cache.readFragment(questionEntry(questionId));

/** Changes the question in the cache, but doesn't add one that isn't cached. */
function changeQuestion(cache: ApolloCache, questionId: string, change: Partial<PollQuestion>): void {
  const question = getQuestion(cache, questionId);
  if (question) cache.writeFragment({ ...questionEntry(questionId), data: { ...question, ...change } });
}

export function writeQuestionStatus(cache: ApolloCache, change: StatusChange): void {
  const { questionId, status, openedDateTime, closedDateTime } = change;
  changeQuestion(cache, questionId, {
    status: { status, openedDateTime, closedDateTime, __typename: 'PollQuestionStatus' },
  });
}

export const writeQuestionResults = (
  cache: ApolloCache,
  questionId: string,
  results: PollQuestion['results'],
) => changeQuestion(cache, questionId, { results });

export function writePollMyChoices(cache: ApolloCache, pollId: string, choiceIds: readonly string[]): void {
  const entry = { id: getCacheId('AttendeePoll', pollId), fragment: POLL_ATTRIBUTES_WITH_MY_CHOICES };
  const poll = cache.readFragment(entry);
  if (!poll) return;
  const myChoices = [...new Set([...(poll.myChoices ?? []), ...choiceIds])];
  cache.writeFragment({ ...entry, data: { ...poll, myChoices } });
}

export function writeCurrentQuestion(
  cache: ApolloCache,
  variables: Session,
  currentQuestion: ResultOf<typeof GET_CURRENT_QUESTION>['currentQuestion'],
): void {
  cache.writeQuery({ query: GET_CURRENT_QUESTION, variables, data: { currentQuestion } });
}

/**
 * Evicts a poll from the cache. Queries aren't notified, since that of the closing screen would request the poll again.
 */
export function evictPoll(cache: ApolloCache, session: Session, pollId: string): void {
  const root = { id: 'ROOT_QUERY', broadcast: false };
  cache.evict({ ...root, fieldName: 'getLiveDisplayQuestion', args: session });
  cache.evict({ ...root, fieldName: 'getAssignedPolls', args: { ...session, pollId } });
}
