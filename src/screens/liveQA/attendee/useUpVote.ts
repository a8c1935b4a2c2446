import { useApolloClient } from '@apollo/client/react';
import { useCallback, useRef, useState } from 'react';
import { track } from '@/account/analytics';
import { type Question, UP_VOTE } from '@/graphql/operations/liveQA';
import { Logger } from '@/services/logging/logger';
import { getQuestion, receiveOwnQuestion } from '@/shared/liveQA/questionCache';
import type { useQuestionList } from '../useQuestionList';

const logger = new Logger('LiveQAAttendeeQueries');

/** Returns `upVote`, which votes for a question. The vote is shown at once, and removed again if the request fails. */
export function useUpVote({ redraw, catchUp }: ReturnType<typeof useQuestionList>) {
  const client = useApolloClient();
  const [failedQuestion, setFailedQuestion] = useState<Question>();
  const pendingIds = useRef(new Set<string>());

  const upVote = useCallback(
    async (shown: Question) => {
      const question = getQuestion(client, shown.id) ?? shown;
      const { id, eventId, sessionId, text, voteCount, isVoted } = question;
      if (isVoted || pendingIds.current.has(id)) return;
      pendingIds.current.add(id);
      setFailedQuestion(undefined);
      try {
        const response = client.mutate({
          mutation: UP_VOTE,
          variables: { eventId, sessionId, questionId: id },
          // Apollo must not cache the response as it is, since other attendees' newer votes may already be cached.
          // `update` merges it.
          fetchPolicy: 'no-cache',
          optimisticResponse: { upVoteQuestion: { ...question, voteCount: voteCount + 1 } },
          update: (cache, { data }) =>
            data && receiveOwnQuestion(cache, { ...data.upVoteQuestion, isVoted: true }),
        });
        redraw();
        await response;
        track(
          { id: 'upvote_question', session_id: sessionId, question_id: id, question_text: text },
          eventId,
        );
      } catch (error) {
        logger.error('Upvoting the question failed', error);
        setFailedQuestion(question);
        // The service may have counted the vote, and only its response been lost.
        catchUp();
      }
      pendingIds.current.delete(id);
      redraw();
    },
    [client, redraw, catchUp],
  );

  const isCounted = failedQuestion && getQuestion(client, failedQuestion.id)?.isVoted;
  return {
    upVote,
    failedQuestion: isCounted ? undefined : failedQuestion,
    dismissFailure: () => setFailedQuestion(undefined),
  };
}
