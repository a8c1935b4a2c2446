import type { AskedQuestion, DemoAttendee } from '../../../events/types';
import { HttpError } from '../../../service';
import type { SessionInteractions } from '../../../sessionInteractions';
import { createServiceError } from '../endpoint';
import type { Topics } from '../topics';
import { getSessionIds } from './access';

export const QUESTION_HINT = 'words of it, or its id';

/**
 * Returns a question as `reader` sees it. Subscriptions send the same record to all attendees, so they pass no
 * `reader`. The record then leaves out what only one attendee may know: `isVoted`, and the id of somebody who asked
 * anonymously.
 */
export function describeQuestion(
  interactions: SessionInteractions,
  question: AskedQuestion,
  reader?: DemoAttendee,
) {
  const { id, attendeeId, isAnonymous = false } = question;
  const asker = isAnonymous ? undefined : interactions.event.attendees.find((one) => one.id === attendeeId);
  return {
    ...question,
    ...getSessionIds(interactions),
    isAnonymous,
    attendeeId: !isAnonymous || attendeeId === reader?.id ? attendeeId : null,
    attendeeName: asker && `${asker.firstName} ${asker.lastName}`,
    firstName: asker?.firstName,
    lastName: asker?.lastName,
    isCurrentQuestion: interactions.display.questionId === id,
    isVoted: reader && interactions.votes.has(`${reader.id}/${id}`),
  };
}

export function requireQuestion({ questions }: SessionInteractions, id: string): AskedQuestion {
  const question = questions.find((candidate) => candidate.id === id);
  if (!question) throw createServiceError('There is no such question.', '404');
  return question;
}

/** Finds a question for the control page, where it is entered as an id or as words of its text. */
export function getQuestionByWords({ questions }: SessionInteractions, idOrWords: unknown): AskedQuestion {
  const words = String(idOrWords).toLowerCase();
  const question = questions.find(({ id, text }) => id === idOrWords || text.toLowerCase().includes(words));
  if (!question) throw new HttpError(404, { message: 'There is no such question.' });
  return question;
}

/** Changes a question, and sends it to all subscribers. */
export function saveQuestion(
  topics: Topics,
  interactions: SessionInteractions,
  question: AskedQuestion,
  change: Partial<AskedQuestion> = {},
): AskedQuestion {
  Object.assign(question, change, change.status && { statusChangeDateTime: new Date().toISOString() });
  topics.publish('onUpdateQuestion', describeQuestion(interactions, question));
  return question;
}
