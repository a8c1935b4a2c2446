/*
 * Finds poll questions by poll and question id, and describes them with their results.
 */
import type { DemoPollQuestion } from '../../../events/types';
import type { SessionInteractions } from '../../../sessionInteractions';
import { createServiceError } from '../endpoint';

export interface PollQuestionIds {
  pollId?: string;
  questionId?: string;
}

export function requirePollQuestion(
  { polls }: SessionInteractions,
  { pollId, questionId }: PollQuestionIds,
): DemoPollQuestion {
  const poll = polls.find((candidate) => candidate.pollId === pollId);
  const question = poll?.questions.find((candidate) => candidate.questionId === questionId);
  // Covers an unknown poll as well as an unknown question within a known poll.
  if (!question) throw createServiceError('There is no such poll question.', '404');
  return question;
}

export function describePollQuestion(question: DemoPollQuestion, pollId?: string) {
  const { status, openedDateTime, closedDateTime, choices } = question;
  // Counts of 3 and 1 give a total of 4, hence 75 and 25 percent. With no answers, `total &&`
  // yields 0 instead of dividing by zero.
  const total = choices.reduce((sum, { count }) => sum + count, 0);
  // The spread comes first, so that `status` turns from a plain string into an object with its
  // times.
  return {
    ...question,
    pollId,
    displayType: 'horizontal',
    status: { status, openedDateTime, closedDateTime },
    results: choices.map(({ choiceId, count }) => ({
      choiceId,
      count,
      percent: total && (100 * count) / total,
    })),
  };
}
