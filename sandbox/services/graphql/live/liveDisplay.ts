import type { DemoAttendee } from '../../../events/types';
import { getHallByName, type Hall, type LiveDisplay } from '../../../halls';
import { type CreateArea, refuse } from '../endpoint';
import type { Topics } from '../topics';
import { enterAsModerator, enterHall, idsOf, SESSION_HINT, type SessionIds } from './access';
import { describePollQuestion, requirePollQuestion } from './pollRecords';
import {
  describeQuestion,
  getQuestionByWords,
  QUESTION_HINT,
  requireQuestion,
  saveQuestion,
} from './questionRecords';

export const EMPTY_DISPLAY: LiveDisplay = { currentQuestionType: 'unset' };

const questionOn = (hall: Hall, { currentQuestionType, questionId = '' }: LiveDisplay) =>
  currentQuestionType === 'sessionQA' ? requireQuestion(hall, questionId) : undefined;

const pollQuestionOn = (hall: Hall, display: LiveDisplay) =>
  display.currentQuestionType === 'livePolling'
    ? describePollQuestion(requirePollQuestion(hall, display), display.pollId)
    : undefined;

function describeDisplay(hall: Hall, reader?: DemoAttendee) {
  const question = questionOn(hall, hall.display);
  return {
    ...idsOf(hall),
    currentQuestionType: hall.display.currentQuestionType,
    livePollQuestion: pollQuestionOn(hall, hall.display),
    sessionQaQuestion: question && describeQuestion(hall, question, reader),
  };
}

/** A question counts as answered once it was shown. */
export function showOnDisplay(topics: Topics, hall: Hall, display: LiveDisplay): void {
  const [leaving, coming] = [questionOn(hall, hall.display), questionOn(hall, display)];
  if (pollQuestionOn(hall, display)?.status.status === 'unopened')
    throw refuse('The question has not been opened.', '400');
  hall.display = display.currentQuestionType === 'unset' ? EMPTY_DISPLAY : display;
  if (leaving) saveQuestion(topics, hall, leaving);
  if (coming)
    saveQuestion(topics, hall, coming, { status: 'answered', displayDateTime: new Date().toISOString() });
  topics.publish('onUpdateLiveDisplayQuestion', describeDisplay(hall));
}

/** The screen in a session's room. */
export const createLiveDisplayArea: CreateArea = (world, topics) => ({
  fields: {
    getLiveDisplayQuestion(ids: SessionIds, caller) {
      const { hall, attendee } = enterHall(world, ids, caller);
      return describeDisplay(hall, attendee);
    },

    setLiveDisplayQuestion(input: SessionIds & LiveDisplay, caller) {
      const { hall, attendee } = enterAsModerator(world, input, caller);
      const { currentQuestionType, questionId, pollId } = input;
      showOnDisplay(topics, hall, { currentQuestionType, questionId, pollId });
      return describeDisplay(hall, attendee);
    },

    onUpdateLiveDisplayQuestion(ids: SessionIds, caller) {
      enterHall(world, ids, caller);
      return topics.subscribe('onUpdateLiveDisplayQuestion', ids);
    },
  },
  actions: {
    displayQuestion: {
      label: 'Put a question on the live display',
      fields: { session: SESSION_HINT, question: `${QUESTION_HINT}; nothing clears the display` },
      run({ session, question }) {
        const hall = getHallByName(world, session);
        const questionId = question ? getQuestionByWords(hall, question).id : undefined;
        showOnDisplay(
          topics,
          hall,
          questionId ? { currentQuestionType: 'sessionQA', questionId } : EMPTY_DISPLAY,
        );
        return describeDisplay(hall);
      },
    },
  },
});
