import { useApolloClient } from '@apollo/client/react';
import { useCallback, useRef, useState } from 'react';
import { track } from '@/account/analytics';
import { type Question, UP_VOTE } from '@/graphql/operations/liveQA';
import { Logger } from '@/services/logging/logger';
import { getQuestion, receiveOwnQuestion } from '@/shared/liveQA/questionCache';
import type { useQuestionList } from '../useQuestionList';

const logger = new Logger('LiveQAAttendeeQueries');

/** A vote shows at once, and is taken back when the service doesn't take it. */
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
          // Other people's votes may have overtaken the answer.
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
        // The service may have taken the vote, and only its confirmation been lost.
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
