import { randomInt } from 'node:crypto';
import type { PollQuestion } from '../../../events/types';
import { getHallByName, type Hall } from '../../../halls';
import { Refusal } from '../../../service';
import { type CreateArea, refuse } from '../endpoint';
import { enterAsModerator, enterHall, idsOf, SESSION_HINT, type SessionIds } from './access';
import { showOnDisplay } from './liveDisplay';
import { describePollQuestion, type PollQuestionIds, requirePollQuestion } from './pollRecords';

type Target = SessionIds & PollQuestionIds;

const QUESTION_FIELDS = { session: SESSION_HINT, question: 'words of a poll question' };

/** A session's polls: moderators open and close their questions, attendees answer each once. */
export const createPollArea: CreateArea = (world, topics) => {
  const hasChosen = (hall: Hall, attendeeId: string) => (choiceId: string) =>
    hall.pollAnswers.has(`${attendeeId}/${choiceId}`);

  const choiceIdsOf = ({ choices }: PollQuestion) => choices.map(({ choiceId }) => choiceId);

  function setStatus(hall: Hall, ids: PollQuestionIds, status: unknown) {
    if (status !== 'open' && status !== 'closed') throw refuse('A question is opened or closed.', '400');
    const question = requirePollQuestion(hall, ids);
    question.status = status;
    question[status === 'open' ? 'openedDateTime' : 'closedDateTime'] = new Date().toISOString();
    const change = { ...idsOf(hall), ...question, pollId: ids.pollId };
    topics.publish('onUpdatePollQuestionStatus', change);
    return change;
  }

  function getByWords({ session, question: words }: Record<string, unknown>) {
    const hall = getHallByName(world, session);
    for (const { pollId, questions } of hall.polls) {
      const question = questions.find(({ text }) => text.toLowerCase().includes(String(words).toLowerCase()));
      if (question) return { hall, question, ids: { pollId, questionId: question.questionId } };
    }
    throw new Refusal(404, { message: 'There is no such poll question.' });
  }

  return {
    fields: {
      getAssignedPolls({ pollId, ...ids }: Target, caller) {
        const { hall, attendee } = enterHall(world, ids, caller);
        return hall.polls
          .filter((poll) => !pollId || poll.pollId === pollId)
          .map((poll) => ({
            ...poll,
            ...idsOf(hall),
            myChoices: poll.questions.flatMap(choiceIdsOf).filter(hasChosen(hall, attendee.id)),
            questions: poll.questions.map((question) => describePollQuestion(question, poll.pollId)),
          }));
      },

      prepareRespondents({ input }: { input: SessionIds & { pollIds?: string[] } }, caller) {
        const { hall } = enterHall(world, input, caller);
        const pollIds = input.pollIds ?? hall.polls.map(({ pollId }) => pollId);
        return { pollsWithRespondents: pollIds, pollsWithoutRespondents: [] };
      },

      respondToQuestion({ choices = [], ...ids }: Target & { choices?: string[] }, caller) {
        const { hall, attendee } = enterHall(world, ids, caller);
        const question = requirePollQuestion(hall, ids);
        if (question.status !== 'open') throw refuse('The question is not open.', '403');
        if (choiceIdsOf(question).some(hasChosen(hall, attendee.id)))
          throw refuse('You have answered already.', '409');
        const chosen = question.choices.filter(({ choiceId }) => choices.includes(choiceId));
        const most = question.type === 'singleChoice' ? 1 : question.choices.length;
        if (!chosen.length || chosen.length !== choices.length || chosen.length > most) {
          throw refuse('The choices are not valid.', '400');
        }
        for (const choice of chosen) {
          choice.count += 1;
          hall.pollAnswers.add(`${attendee.id}/${choice.choiceId}`);
        }
        return { ...ids, results: describePollQuestion(question).results };
      },

      updatePollQuestionStatus: ({ status, ...ids }: Target & { status?: string }, caller) =>
        setStatus(enterAsModerator(world, ids, caller).hall, ids, status),

      onUpdatePollQuestionStatus(wanted: SessionIds, caller) {
        enterHall(world, wanted, caller);
        return topics.subscribe('onUpdatePollQuestionStatus', wanted);
      },
    },
    actions: {
      moderatePoll: {
        label: 'Open, close or display a poll question',
        fields: { ...QUESTION_FIELDS, status: 'open, closed or displayed' },
        run(input) {
          const { hall, ids } = getByWords(input);
          if (input.status !== 'displayed') return setStatus(hall, ids, input.status);
          showOnDisplay(topics, hall, { currentQuestionType: 'livePolling', ...ids });
          return hall.display;
        },
      },
      answerPoll: {
        label: 'Let a crowd answer a poll question',
        fields: { ...QUESTION_FIELDS, people: '20' },
        run(input) {
          const { choices } = getByWords(input).question;
          for (let person = 0; person < Number(input.people); person++) {
            const choice = choices[randomInt(choices.length)];
            if (choice) choice.count += 1;
          }
          return choices;
        },
      },
    },
    reports: { polls: () => [...world.halls.values()].flatMap(({ polls }) => polls) },
  };
};
