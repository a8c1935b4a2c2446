import { randomInt, randomUUID } from 'node:crypto';
import type { AskedQuestion, QuestionStatus } from '../../../events/types';
import { getHallByName, type Hall, moderates } from '../../../halls';
import { Refusal } from '../../../service';
import { type CreateArea, refuse } from '../endpoint';
import { enterAsModerator, enterHall, SESSION_HINT, type SessionIds } from './access';
import { EMPTY_DISPLAY, showOnDisplay } from './liveDisplay';
import {
  describeQuestion,
  getQuestionByWords,
  QUESTION_HINT,
  requireQuestion,
  saveQuestion,
} from './questionRecords';

const TEXT_LIMIT = 250;
const STATUSES: QuestionStatus[] = ['pending', 'approved', 'declined', 'answered'];

type NewQuestion = Pick<AskedQuestion, 'text' | 'isAnonymous'>;
type Search = SessionIds & { status?: QuestionStatus[]; limit?: number };

const isPublic = ({ status }: AskedQuestion) => status === 'approved' || status === 'answered';

function takesQuestions({ window, hours }: Hall): boolean {
  const { start, end } = window ?? hours;
  const now = new Date().toISOString();
  return (!start || start <= now) && (!end || now < end);
}

/** The questions that people ask in a session, their votes, and what moderators make of them. */
export const createQuestionArea: CreateArea = (world, topics) => {
  function ask(hall: Hall, attendeeId: string, input: NewQuestion, isApproved = hall.autoModerationEnabled) {
    const now = new Date().toISOString();
    const question: AskedQuestion = {
      ...input,
      id: randomUUID(),
      attendeeId,
      status: isApproved ? 'approved' : 'pending',
      voteCount: 0,
      createDateTime: now,
      statusChangeDateTime: now,
    };
    hall.questions.push(question);
    return saveQuestion(topics, hall, question);
  }

  const vote = (hall: Hall, question: AskedQuestion) =>
    saveQuestion(topics, hall, question, { voteCount: question.voteCount + 1 });

  function setStatus(hall: Hall, question: AskedQuestion, status: QuestionStatus) {
    if (status === 'declined' && hall.display.questionId === question.id)
      showOnDisplay(topics, hall, EMPTY_DISPLAY);
    return saveQuestion(topics, hall, question, { status });
  }

  function keepVoting(hall: Hall, votesLeft: number, pause: number) {
    const listed = hall.questions.filter(isPublic);
    const question = votesLeft > 0 && listed.length > 0 && listed[randomInt(listed.length)];
    if (!question) return;
    vote(hall, question);
    setTimeout(() => keepVoting(hall, votesLeft - 1, pause), pause).unref();
  }

  return {
    fields: {
      getQuestions({ status, limit, ...ids }: Search, caller) {
        const { hall, attendee } = enterHall(world, ids, caller);
        const mayRead = (question: AskedQuestion) =>
          isPublic(question) || question.attendeeId === attendee.id || moderates(attendee, hall.sessionId);
        const found = hall.questions.filter(
          (one) => mayRead(one) && (!status || status.includes(one.status)),
        );
        return { items: found.slice(0, limit).map((one) => describeQuestion(hall, one, attendee)) };
      },

      createQuestion({ input, ...ids }: SessionIds & { input: NewQuestion }, caller) {
        const { hall, attendee } = enterHall(world, ids, caller);
        if (!hall.qaEnabled || !(takesQuestions(hall) || moderates(attendee, hall.sessionId))) {
          throw refuse('The session takes no questions now.', '403');
        }
        if (!input.text.trim() || input.text.length > TEXT_LIMIT)
          throw refuse('The text is not valid.', '400');
        return describeQuestion(hall, ask(hall, attendee.id, input), attendee);
      },

      upVoteQuestion({ questionId, ...ids }: SessionIds & { questionId: string }, caller) {
        const { hall, attendee } = enterHall(world, ids, caller);
        const question = requireQuestion(hall, questionId);
        if (!isPublic(question) || question.attendeeId === attendee.id) {
          throw refuse('The question takes no vote of yours.', '403');
        }
        const ballot = `${attendee.id}/${questionId}`;
        if (hall.votes.has(ballot)) throw refuse('You have voted already.', '409');
        hall.votes.add(ballot);
        return describeQuestion(hall, vote(hall, question), attendee);
      },

      updateQuestionStatus(
        { input, ...ids }: SessionIds & { input: Pick<AskedQuestion, 'id' | 'status'> },
        caller,
      ) {
        const { hall, attendee } = enterAsModerator(world, ids, caller);
        return describeQuestion(
          hall,
          setStatus(hall, requireQuestion(hall, input.id), input.status),
          attendee,
        );
      },

      setQuestionTextAnswer(
        { input }: { input: SessionIds & { questionId: string; answer?: string } },
        caller,
      ) {
        const { hall, attendee } = enterAsModerator(world, input, caller);
        const question = requireQuestion(hall, input.questionId);
        return describeQuestion(
          hall,
          saveQuestion(topics, hall, question, { answer: input.answer }),
          attendee,
        );
      },

      onUpdateQuestion(wanted: SessionIds, caller) {
        enterHall(world, wanted, caller);
        return topics.subscribe('onUpdateQuestion', wanted);
      },
    },
    actions: {
      askQuestion: {
        label: 'Let somebody ask a question',
        fields: {
          session: SESSION_HINT,
          email: 'bruno@fernlight.example',
          text: 'Who pays for the planters?',
          anonymously: 'yes or no',
        },
        run({ session, email, text, anonymously }) {
          const hall = getHallByName(world, session);
          const asker = hall.event.attendees.find((attendee) => attendee.email === email);
          if (!asker) throw new Refusal(404, { message: 'There is no such attendee.' });
          return ask(hall, asker.id, { text: String(text), isAnonymous: anonymously === 'yes' });
        },
      },
      moderateQuestion: {
        label: 'Approve, decline or answer a question',
        fields: {
          session: SESSION_HINT,
          question: QUESTION_HINT,
          status: 'approved, declined or answered',
          answer: 'a written answer, if there is one',
        },
        run({ session, question: words, status, answer }) {
          const hall = getHallByName(world, session);
          const question = getQuestionByWords(hall, words);
          const newStatus = STATUSES.find((known) => known === status);
          if (status && !newStatus) throw new Refusal(400, { message: `Say ${STATUSES.join(', ')}.` });
          if (answer) saveQuestion(topics, hall, question, { answer: String(answer) });
          return newStatus ? setStatus(hall, question, newStatus) : question;
        },
      },
      fillHall: {
        label: 'Let a crowd ask and vote',
        fields: { session: SESSION_HINT, questions: '500', votes: '600', votesPerSecond: '20' },
        run({ session, questions, votes, votesPerSecond }) {
          const hall = getHallByName(world, session);
          const { attendees } = hall.event;
          for (let number = 1; number <= Number(questions); number++) {
            const text = `What would you do first in district ${number}, and who would have to agree?`;
            ask(hall, attendees[number % attendees.length]?.id ?? '', { text }, true);
          }
          keepVoting(hall, Number(votes), 1000 / (Number(votesPerSecond) || 20));
          return { questions: hall.questions.length };
        },
      },
    },
    reports: {
      questions: () =>
        [...world.halls.values()].flatMap(({ sessionId, questions }) =>
          questions.map((question) => ({ sessionId, ...question })),
        ),
    },
  };
};
