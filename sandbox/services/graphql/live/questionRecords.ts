import type { AskedQuestion, DemoAttendee } from '../../../events/types';
import type { Hall } from '../../../halls';
import { Refusal } from '../../../service';
import { refuse } from '../endpoint';
import type { Topics } from '../topics';
import { idsOf } from './access';

export const QUESTION_HINT = 'words of it, or its id';

/** A pushed record has no reader: it tells nobody's vote, and no anonymous asker's id. */
export function describeQuestion(hall: Hall, question: AskedQuestion, reader?: DemoAttendee) {
  const { id, attendeeId, isAnonymous = false } = question;
  const asker = isAnonymous ? undefined : hall.event.attendees.find((one) => one.id === attendeeId);
  return {
    ...question,
    ...idsOf(hall),
    isAnonymous,
    attendeeId: !isAnonymous || attendeeId === reader?.id ? attendeeId : null,
    attendeeName: asker && `${asker.firstName} ${asker.lastName}`,
    firstName: asker?.firstName,
    lastName: asker?.lastName,
    isCurrentQuestion: hall.display.questionId === id,
    isVoted: reader && hall.votes.has(`${reader.id}/${id}`),
  };
}

export function requireQuestion({ questions }: Hall, id: string): AskedQuestion {
  const question = questions.find((candidate) => candidate.id === id);
  if (!question) throw refuse('There is no such question.', '404');
  return question;
}

/** For the control page. */
export function getQuestionByWords({ questions }: Hall, idOrWords: unknown): AskedQuestion {
  const words = String(idOrWords).toLowerCase();
  const question = questions.find(({ id, text }) => id === idOrWords || text.toLowerCase().includes(words));
  if (!question) throw new Refusal(404, { message: 'There is no such question.' });
  return question;
}

/** Changes a question and tells everybody in the hall. */
export function saveQuestion(
  topics: Topics,
  hall: Hall,
  question: AskedQuestion,
  change: Partial<AskedQuestion> = {},
): AskedQuestion {
  Object.assign(question, change, change.status && { statusChangeDateTime: new Date().toISOString() });
  topics.publish('onUpdateQuestion', describeQuestion(hall, question));
  return question;
}
