/*
 * Keeps track of what a session's live display shows: nothing, a question from the Q&A or a poll
 * question. The mutation and the control action both end in `showOnDisplay`, which checks the new
 * content, replaces `interactions.display` and then notifies subscribers. The display stores just
 * ids; the records are looked up and described anew for each reader.
 */
import type { DemoAttendee } from '../../../events/types';
import {
  getInteractionsByName,
  type LiveDisplay,
  type SessionInteractions,
} from '../../../sessionInteractions';
import { type CreateResolvers, createServiceError } from '../endpoint';
import type { Topics } from '../topics';
import {
  getSessionIds,
  requireModeratorAccess,
  requireSessionAccess,
  SESSION_HINT,
  type SessionIds,
} from './access';
import { describePollQuestion, requirePollQuestion } from './pollRecords';
import {
  describeQuestion,
  getQuestionByWords,
  QUESTION_HINT,
  requireQuestion,
  saveQuestion,
} from './questionRecords';

/**
 * Several sessions may hold this same object as their display, so a display must be replaced, not
 * modified.
 */
export const EMPTY_DISPLAY: LiveDisplay = { currentQuestionType: 'unset' };

/**
 * Gives undefined if the display shows something else, but throws a 404 if it names a question
 * that doesn't exist.
 */
const questionOn = (
  interactions: SessionInteractions,
  { currentQuestionType, questionId = '' }: LiveDisplay,
) => (currentQuestionType === 'sessionQA' ? requireQuestion(interactions, questionId) : undefined);

const pollQuestionOn = (interactions: SessionInteractions, display: LiveDisplay) =>
  display.currentQuestionType === 'livePolling'
    ? describePollQuestion(requirePollQuestion(interactions, display), display.pollId)
    : undefined;

/**
 * Without a `reader`, the question leaves out what concerns a single attendee, as published
 * messages need it.
 */
function describeDisplay(interactions: SessionInteractions, reader?: DemoAttendee) {
  const question = questionOn(interactions, interactions.display);
  return {
    ...getSessionIds(interactions),
    currentQuestionType: interactions.display.currentQuestionType,
    livePollQuestion: pollQuestionOn(interactions, interactions.display),
    sessionQaQuestion: question && describeQuestion(interactions, question, reader),
  };
}

/** Changes what the live display shows. A question from the Q&A counts as answered once it is shown. */
export function showOnDisplay(topics: Topics, interactions: SessionInteractions, display: LiveDisplay): void {
  // Both lookups come before the assignment: the old display is still needed to find the leaving
  // question, and an unknown id throws while nothing has changed yet.
  const [leaving, coming] = [
    questionOn(interactions, interactions.display),
    questionOn(interactions, display),
  ];
  // Also throws a 404 for an unknown poll question. A closed question may be shown, for instance
  // to present its results.
  if (pollQuestionOn(interactions, display)?.status.status === 'unopened')
    throw createServiceError('The question has not been opened.', '400');
  interactions.display = display.currentQuestionType === 'unset' ? EMPTY_DISPLAY : display;
  // Nothing in this question changes, but `isCurrentQuestion` is derived from the display. Saving
  // it after the switch tells subscribers that it is no longer the current one.
  if (leaving) saveQuestion(topics, interactions, leaving);
  if (coming)
    saveQuestion(topics, interactions, coming, {
      status: 'answered',
      displayDateTime: new Date().toISOString(),
    });
  topics.publish('onUpdateLiveDisplayQuestion', describeDisplay(interactions));
}

/** The live display: the screen in a session's room. */
export const createLiveDisplayResolvers: CreateResolvers = (world, topics) => ({
  fields: {
    getLiveDisplayQuestion(ids: SessionIds, caller) {
      const { interactions, attendee } = requireSessionAccess(world, ids, caller);
      return describeDisplay(interactions, attendee);
    },

    setLiveDisplayQuestion(input: SessionIds & LiveDisplay, caller) {
      const { interactions, attendee } = requireModeratorAccess(world, input, caller);
      // The input also contains the event and session ids, which don't belong in the stored
      // display.
      const { currentQuestionType, questionId, pollId } = input;
      showOnDisplay(topics, interactions, { currentQuestionType, questionId, pollId });
      return describeDisplay(interactions, attendee);
    },

    onUpdateLiveDisplayQuestion(ids: SessionIds, caller) {
      // Called for its check alone: it throws before a subscription is created.
      requireSessionAccess(world, ids, caller);
      return topics.subscribe('onUpdateLiveDisplayQuestion', ids);
    },
  },
  actions: {
    displayQuestion: {
      label: 'Put a question on the live display',
      fields: { session: SESSION_HINT, question: `${QUESTION_HINT}; nothing clears the display` },
      run({ session, question }) {
        const interactions = getInteractionsByName(world, session);
        // An empty entry on the control page skips the lookup and leads to `EMPTY_DISPLAY` below.
        const questionId = question ? getQuestionByWords(interactions, question).id : undefined;
        showOnDisplay(
          topics,
          interactions,
          questionId ? { currentQuestionType: 'sessionQA', questionId } : EMPTY_DISPLAY,
        );
        return describeDisplay(interactions);
      },
    },
  },
});
