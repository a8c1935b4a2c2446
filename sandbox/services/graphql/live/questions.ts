/*
 * Builds the GraphQL fields, control actions and report for the questions of a session. Each field
 * first checks the caller's access to the session, then changes or reads the session's
 * interactions and returns what describeQuestion makes of the result; the actions find the session
 * by name instead. New questions, votes, status changes and answers all pass through saveQuestion,
 * which is given the topics that onUpdateQuestion subscribes to. The list of questions and the set
 * of votes live on the shared interactions object, so fields and actions work on the same state.
 */
import { randomInt, randomUUID } from 'node:crypto';
import type { AskedQuestion, QuestionStatus } from '../../../events/types';
import { HttpError } from '../../../service';
import { getInteractionsByName, moderates, type SessionInteractions } from '../../../sessionInteractions';
import { type CreateResolvers, createServiceError } from '../endpoint';
import { requireModeratorAccess, requireSessionAccess, SESSION_HINT, type SessionIds } from './access';
import { EMPTY_DISPLAY, showOnDisplay } from './liveDisplay';
import {
  describeQuestion,
  getQuestionByWords,
  QUESTION_HINT,
  requireQuestion,
  saveQuestion,
} from './questionRecords';

/**
 * Compared with the string's `length`, so a character outside the basic Unicode plane, such as
 * most emoji, counts twice. Only createQuestion applies the limit; the actions call ask directly.
 */
const MAX_QUESTION_LENGTH = 250;
/**
 * Lets moderateQuestion check the free text of its form at run time, where the QuestionStatus type
 * can't help.
 */
const STATUSES: QuestionStatus[] = ['pending', 'approved', 'declined', 'answered'];

type NewQuestion = Pick<AskedQuestion, 'text' | 'isAnonymous'>;
type Search = SessionIds & { status?: QuestionStatus[]; limit?: number };

/**
 * Pending and declined questions are hidden from everybody but their author and the moderators.
 * Voting, real or simulated, is limited to public questions too.
 */
const isPublic = ({ status }: AskedQuestion) => status === 'approved' || status === 'answered';

/**
 * A custom window replaces the session's hours as a whole; the two are never combined. The start
 * is inclusive, the end is exclusive and a missing bound is open: with a window from 10:00 to
 * 11:00, a question at exactly 11:00 is refused. The times are compared as text, so the bounds
 * must be UTC strings in the format of toISOString.
 */
function takesQuestions({ window, hours }: SessionInteractions): boolean {
  const { start, end } = window ?? hours;
  const now = new Date().toISOString();
  return (!start || start <= now) && (!end || now < end);
}

/**
 * The live Q&A of a session: attendees ask questions and vote for them, moderators approve, decline and answer them.
 */
export const createQuestionResolvers: CreateResolvers = (world, topics) => {
  // Without the last argument, the session's auto-moderation setting decides whether the question
  // is public at once or waits as pending. simulateAudience passes true to get public questions
  // whatever the setting.
  function ask(
    interactions: SessionInteractions,
    attendeeId: string,
    input: NewQuestion,
    isApproved = interactions.autoModerationEnabled,
  ) {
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
    // The other callers of saveQuestion pass a question that is already in the list, so a new one
    // is added here first.
    interactions.questions.push(question);
    return saveQuestion(topics, interactions, question);
  }

  // Raises the count without recording who voted. The rule of one vote per attendee is kept by
  // upVoteQuestion, so simulated votes aren't bound by it.
  const vote = (interactions: SessionInteractions, question: AskedQuestion) =>
    saveQuestion(topics, interactions, question, { voteCount: question.voteCount + 1 });

  // Declining the question that is on the live display also clears the display, so that the
  // audience doesn't keep seeing it. Other status changes leave the display alone.
  function setStatus(interactions: SessionInteractions, question: AskedQuestion, status: QuestionStatus) {
    if (status === 'declined' && interactions.display.questionId === question.id)
      showOnDisplay(topics, interactions, EMPTY_DISPLAY);
    return saveQuestion(topics, interactions, question, { status });
  }

  // Casts one vote and schedules itself for the next until no votes are left. The public questions
  // are collected anew each time, so one that is declined meanwhile gets no more votes. It stops
  // for good as soon as there is no public question.
  function keepVoting(interactions: SessionInteractions, votesLeft: number, pause: number) {
    const listed = interactions.questions.filter(isPublic);
    // The length must be checked before randomInt, which throws when its upper bound is 0. If
    // either check fails, `question` is false and the voting ends.
    const question = votesLeft > 0 && listed.length > 0 && listed[randomInt(listed.length)];
    if (!question) return;
    vote(interactions, question);
    // An unreferenced timer doesn't keep the process alive just for outstanding votes.
    setTimeout(() => keepVoting(interactions, votesLeft - 1, pause), pause).unref();
  }

  return {
    fields: {
      getQuestions({ status, limit, ...ids }: Search, caller) {
        const { interactions, attendee } = requireSessionAccess(world, ids, caller);
        const mayRead = (question: AskedQuestion) =>
          isPublic(question) ||
          question.attendeeId === attendee.id ||
          moderates(attendee, interactions.sessionId);
        // Without a status argument no status is filtered out, while an empty list matches
        // nothing.
        const found = interactions.questions.filter(
          (one) => mayRead(one) && (!status || status.includes(one.status)),
        );
        // The limit is applied after the filter, so it counts only questions that the caller may
        // read. Without a limit, all of them are returned.
        return { items: found.slice(0, limit).map((one) => describeQuestion(interactions, one, attendee)) };
      },

      createQuestion({ input, ...ids }: SessionIds & { input: NewQuestion }, caller) {
        const { interactions, attendee } = requireSessionAccess(world, ids, caller);
        // Moderators may ask outside the opening times, but nobody may while the Q&A is switched
        // off.
        if (
          !interactions.qaEnabled ||
          !(takesQuestions(interactions) || moderates(attendee, interactions.sessionId))
        ) {
          throw createServiceError('The session takes no questions now.', '403');
        }
        // Blank text is refused, but the text isn't trimmed: surrounding spaces count towards the
        // limit and are stored.
        if (!input.text.trim() || input.text.length > MAX_QUESTION_LENGTH)
          throw createServiceError('The text is not valid.', '400');
        return describeQuestion(interactions, ask(interactions, attendee.id, input), attendee);
      },

      upVoteQuestion({ questionId, ...ids }: SessionIds & { questionId: string }, caller) {
        const { interactions, attendee } = requireSessionAccess(world, ids, caller);
        const question = requireQuestion(interactions, questionId);
        if (!isPublic(question) || question.attendeeId === attendee.id) {
          throw createServiceError('Attendees can only vote for public questions of others.', '403');
        }
        const ballot = `${attendee.id}/${questionId}`;
        // Nothing is awaited between this check and the add below, so two requests of one attendee
        // can't both get past it.
        if (interactions.votes.has(ballot)) throw createServiceError('You have voted already.', '409');
        interactions.votes.add(ballot);
        return describeQuestion(interactions, vote(interactions, question), attendee);
      },

      updateQuestionStatus(
        { input, ...ids }: SessionIds & { input: Pick<AskedQuestion, 'id' | 'status'> },
        caller,
      ) {
        const { interactions, attendee } = requireModeratorAccess(world, ids, caller);
        return describeQuestion(
          interactions,
          setStatus(interactions, requireQuestion(interactions, input.id), input.status),
          attendee,
        );
      },

      setQuestionTextAnswer(
        { input }: { input: SessionIds & { questionId: string; answer?: string } },
        caller,
      ) {
        const { interactions, attendee } = requireModeratorAccess(world, input, caller);
        const question = requireQuestion(interactions, input.questionId);
        // Passes only the answer on. A moderator marks the question as answered separately,
        // through updateQuestionStatus.
        return describeQuestion(
          interactions,
          saveQuestion(topics, interactions, question, { answer: input.answer }),
          attendee,
        );
      },

      onUpdateQuestion(wanted: SessionIds, caller) {
        // Throws before a subscription exists if the caller has no access. After that, the given
        // ids serve as the filter for the messages.
        requireSessionAccess(world, wanted, caller);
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
          const interactions = getInteractionsByName(world, session);
          const asker = interactions.event.attendees.find((attendee) => attendee.email === email);
          if (!asker) throw new HttpError(404, { message: 'There is no such attendee.' });
          return ask(interactions, asker.id, { text: String(text), isAnonymous: anonymously === 'yes' });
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
          const interactions = getInteractionsByName(world, session);
          const question = getQuestionByWords(interactions, words);
          const newStatus = STATUSES.find((known) => known === status);
          // Checked before the answer is saved, so a mistyped status changes nothing at all. An
          // empty status is allowed and leaves the current one, which makes it possible to send
          // just an answer.
          if (status && !newStatus) throw new HttpError(400, { message: `Say ${STATUSES.join(', ')}.` });
          if (answer) saveQuestion(topics, interactions, question, { answer: String(answer) });
          return newStatus ? setStatus(interactions, question, newStatus) : question;
        },
      },
      simulateAudience: {
        label: 'Let a crowd ask and vote',
        fields: { session: SESSION_HINT, questions: '500', votes: '600', votesPerSecond: '20' },
        run({ session, questions, votes, votesPerSecond }) {
          const interactions = getInteractionsByName(world, session);
          const { attendees } = interactions.event;
          for (let number = 1; number <= Number(questions); number++) {
            const text = `What would you do first in district ${number}, and who would have to agree?`;
            // The remainder hands the questions out in turn: with 3 attendees, questions 1, 2 and
            // 3 go to the positions 1, 2 and 0. Without attendees the remainder is NaN, no
            // attendee is found and the author's id stays empty.
            ask(interactions, attendees[number % attendees.length]?.id ?? '', { text }, true);
          }
          // Turns the rate into a pause in milliseconds: 20 votes per second give 1000 / 20 = 50,
          // so 600 votes take about 30 seconds. A rate that is missing, zero or not a number
          // counts as 20. The action returns while the voting goes on.
          keepVoting(interactions, Number(votes), 1000 / (Number(votesPerSecond) || 20));
          return { questions: interactions.questions.length };
        },
      },
    },
    reports: {
      questions: () =>
        [...world.interactions.values()].flatMap(({ sessionId, questions }) =>
          questions.map((question) => ({ sessionId, ...question })),
        ),
    },
  };
};
