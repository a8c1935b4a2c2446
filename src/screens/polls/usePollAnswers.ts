import { useApolloClient } from '@apollo/client/react';
import { useCallback, useMemo, useRef, useState } from 'react';
import { track } from '@/account/analytics';
import { RESPOND_TO_QUESTION } from '@/graphql/operations/polls';
import { Logger } from '@/services/logging/logger';
import { POLLING_ERRORS } from './constants';
import { getQuestion, writePollMyChoices, writeQuestionResults } from './pollCache';
import { optimisticResponseToQuestion } from './pollSections';

const logger = new Logger('LivePollingDetailsScreen');

interface Respondent {
  eventId: string;
  sessionId: string;
  attendeeId: string | null;
  earlierChoices: readonly string[];
}

/**
 * Returns the choices that the attendee has made, and the function that sends an answer: one for each question. The
 * question counts as being answered until `onSettled`, which gets the error of a failed answer, has resolved.
 */
export function usePollAnswers(
  { eventId, sessionId, attendeeId, earlierChoices }: Respondent,
  onSettled: (questionId: string, choices: string[], error?: unknown) => Promise<void>,
) {
  const client = useApolloClient();
  const [accepted, setAccepted] = useState<string[]>([]);
  const [submittingIds, setSubmittingIds] = useState<string[]>([]);
  const underWay = useRef(new Set<string>()).current;

  const submit = useCallback(
    async (questionId: string, choices: string[]) => {
      // Read before sending, since later counts may already include this answer.
      const question = getQuestion(client.cache, questionId);
      if (!question || underWay.has(questionId)) return;
      const { pollId } = question;
      setSubmittingIds([...underWay.add(questionId)]);
      try {
        await client.mutate({
          mutation: RESPOND_TO_QUESTION,
          variables: { eventId, sessionId, pollId, questionId, choices },
          fetchPolicy: 'no-cache',
        });
        setAccepted((before) => [...before, ...choices]);
        writeQuestionResults(client.cache, questionId, optimisticResponseToQuestion(question, choices));
        writePollMyChoices(client.cache, pollId, choices);
        track(
          {
            id: 'poll_answer_submit',
            attendee_id: attendeeId,
            session_id: sessionId,
            poll_id: pollId,
            question_id: questionId,
            question_type: question.type,
            answer_id: choices.join(','),
          },
          eventId,
        );
        await onSettled(questionId, choices);
      } catch (error) {
        logger.error(POLLING_ERRORS.RESPOND_TO_QUESTION, error);
        await onSettled(questionId, choices, error);
      } finally {
        underWay.delete(questionId);
        setSubmittingIds([...underWay]);
      }
    },
    [client, eventId, sessionId, attendeeId, underWay, onSettled],
  );

  const myChoices = useMemo(() => [...earlierChoices, ...accepted], [earlierChoices, accepted]);
  return { myChoices, submittingIds, submit };
}
