/*
 * Runs the polls of a session on the records in `SessionInteractions`: answers raise the `count`
 * of a choice, and `pollAnswers` remembers who chose what. Status changes from moderators and from
 * the control page both pass through `setStatus`, which publishes them. Answers are not published
 * here; their results go back to the attendee who responded.
 */
import { randomInt } from 'node:crypto';
import type { DemoPollQuestion } from '../../../events/types';
import { HttpError } from '../../../service';
import { getInteractionsByName, type SessionInteractions } from '../../../sessionInteractions';
import { type CreateResolvers, createServiceError } from '../endpoint';
import {
  getSessionIds,
  requireModeratorAccess,
  requireSessionAccess,
  SESSION_HINT,
  type SessionIds,
} from './access';
import { showOnDisplay } from './liveDisplay';
import { describePollQuestion, type PollQuestionIds, requirePollQuestion } from './pollRecords';

type Target = SessionIds & PollQuestionIds;

const QUESTION_FIELDS = { session: SESSION_HINT, question: 'words of a poll question' };

/** The polls of a session. Moderators open and close the questions, and attendees can answer each question once. */
export const createPollResolvers: CreateResolvers = (world, topics) => {
  // Answers are stored as "attendeeId/choiceId". The function is curried so that it fits `filter`
  // and `some` on lists of choice ids.
  const hasChosen = (interactions: SessionInteractions, attendeeId: string) => (choiceId: string) =>
    interactions.pollAnswers.has(`${attendeeId}/${choiceId}`);

  const choiceIdsOf = ({ choices }: DemoPollQuestion) => choices.map(({ choiceId }) => choiceId);

  // Takes any value as status, because the control page passes its input on unchecked. Callers
  // have to check the moderator role themselves.
  function setStatus(interactions: SessionInteractions, ids: PollQuestionIds, status: unknown) {
    if (status !== 'open' && status !== 'closed')
      throw createServiceError('A question is opened or closed.', '400');
    const question = requirePollQuestion(interactions, ids);
    question.status = status;
    // Sets one of the two times; the other keeps its value, so a reopened question still has its
    // `closedDateTime`.
    question[status === 'open' ? 'openedDateTime' : 'closedDateTime'] = new Date().toISOString();
    // The question is copied with its status as a plain string, unlike the object that
    // `describePollQuestion` returns.
    const change = { ...getSessionIds(interactions), ...question, pollId: ids.pollId };
    topics.publish('onUpdatePollQuestionStatus', change);
    return change;
  }

  // Ignores case and returns the first match in the order of the polls, so words shared by several
  // questions select the earliest.
  function getByWords({ session, question: words }: Record<string, unknown>) {
    const interactions = getInteractionsByName(world, session);
    for (const { pollId, questions } of interactions.polls) {
      const question = questions.find(({ text }) => text.toLowerCase().includes(String(words).toLowerCase()));
      if (question) return { interactions, question, ids: { pollId, questionId: question.questionId } };
    }
    throw new HttpError(404, { message: 'There is no such poll question.' });
  }

  return {
    fields: {
      getAssignedPolls({ pollId, ...ids }: Target, caller) {
        const { interactions, attendee } = requireSessionAccess(world, ids, caller);
        // Without a `pollId`, all polls of the session are returned. `myChoices` spans all
        // questions of a poll, while the counts within the questions come from everybody.
        return interactions.polls
          .filter((poll) => !pollId || poll.pollId === pollId)
          .map((poll) => ({
            ...poll,
            ...getSessionIds(interactions),
            myChoices: poll.questions.flatMap(choiceIdsOf).filter(hasChosen(interactions, attendee.id)),
            questions: poll.questions.map((question) => describePollQuestion(question, poll.pollId)),
          }));
      },

      prepareRespondents({ input }: { input: SessionIds & { pollIds?: string[] } }, caller) {
        const { interactions } = requireSessionAccess(world, input, caller);
        // Every requested poll is reported as having respondents, and nothing is stored. Without
        // `pollIds`, these are all polls of the session.
        const pollIds = input.pollIds ?? interactions.polls.map(({ pollId }) => pollId);
        return { pollsWithRespondents: pollIds, pollsWithoutRespondents: [] };
      },

      respondToQuestion({ choices = [], ...ids }: Target & { choices?: string[] }, caller) {
        const { interactions, attendee } = requireSessionAccess(world, ids, caller);
        const question = requirePollQuestion(interactions, ids);
        if (question.status !== 'open') throw createServiceError('The question is not open.', '403');
        // One stored choice of this question is enough to count as an answer, so attendees can't
        // add further choices later, even in a multiple-choice question.
        if (choiceIdsOf(question).some(hasChosen(interactions, attendee.id)))
          throw createServiceError('You have answered already.', '409');
        const chosen = question.choices.filter(({ choiceId }) => choices.includes(choiceId));
        const maxChoices = question.type === 'singleChoice' ? 1 : question.choices.length;
        // An unknown or repeated id makes `chosen` shorter than `choices`: for ["a", "a"], 1
        // differs from 2, which gives a 400. An empty answer is refused, too, as are two choices
        // for a `singleChoice` question.
        if (!chosen.length || chosen.length !== choices.length || chosen.length > maxChoices) {
          throw createServiceError('The choices are not valid.', '400');
        }
        // Starts after all checks, so a refused answer leaves no partial counts. The count and the
        // key must change together, or the attendee could answer again.
        for (const choice of chosen) {
          choice.count += 1;
          interactions.pollAnswers.add(`${attendee.id}/${choice.choiceId}`);
        }
        return { ...ids, results: describePollQuestion(question).results };
      },

      // The role is checked while the arguments are evaluated, hence before `setStatus` changes
      // anything.
      updatePollQuestionStatus: ({ status, ...ids }: Target & { status?: string }, caller) =>
        setStatus(requireModeratorAccess(world, ids, caller).interactions, ids, status),

      onUpdatePollQuestionStatus(wanted: SessionIds, caller) {
        requireSessionAccess(world, wanted, caller);
        return topics.subscribe('onUpdatePollQuestionStatus', wanted);
      },
    },
    actions: {
      moderatePoll: {
        label: 'Open, close or display a poll question',
        fields: { ...QUESTION_FIELDS, status: 'open, closed or displayed' },
        run(input) {
          const { interactions, ids } = getByWords(input);
          // "displayed" is no status of a question, so it is handled apart. Anything else goes to
          // `setStatus`, which refuses values other than open and closed.
          if (input.status !== 'displayed') return setStatus(interactions, ids, input.status);
          // Throws a 400 if the question is still unopened, so it has to be opened first.
          showOnDisplay(topics, interactions, { currentQuestionType: 'livePolling', ...ids });
          return interactions.display;
        },
      },
      answerPoll: {
        label: 'Let a crowd answer a poll question',
        fields: { ...QUESTION_FIELDS, people: '20' },
        run(input) {
          const { choices } = getByWords(input).question;
          // The input is text: "20" adds 20 answers, while a missing or non-numeric entry becomes
          // NaN and adds none.
          for (let person = 0; person < Number(input.people); person++) {
            // The upper bound is exclusive, so the index stays within the list. The crowd raises
            // counts without entries in `pollAnswers`, so attendees can still give their own
            // answer.
            const choice = choices[randomInt(choices.length)];
            if (choice) choice.count += 1;
          }
          return choices;
        },
      },
    },
    reports: { polls: () => [...world.interactions.values()].flatMap(({ polls }) => polls) },
  };
};
