import { getAnsweredIds } from '@/components/polls/pollRecords';
import type { GET_POLL, GET_SESSION_POLLS, PollQuestion } from '@/graphql/operations/polls';
import type { Translate } from '@/localization/translate';
import type { ResultOf } from '@/services/gql';

type SessionPolls = ResultOf<typeof GET_SESSION_POLLS>;
export type PollData = ResultOf<typeof GET_POLL>;

export type PollListItem = NonNullable<SessionPolls['polls']>[number] & { questionCount: number };

/**
 * Returns the polls that the user can see, with the number of their questions. Attendees see a question only once it
 * has been opened.
 */
export const listPolls = ({ polls }: SessionPolls, isModerator: boolean): PollListItem[] =>
  (polls ?? [])
    .map((poll) => ({
      ...poll,
      questionCount: poll.questions.filter(({ status }) => isModerator || status.status !== 'unopened')
        .length,
    }))
    .filter(({ questionCount }) => isModerator || questionCount > 0);

/** Returns the question's results as if the choices in `chosenIds` were already counted. */
export function optimisticResponseToQuestion(
  { choices, results }: PollQuestion,
  chosenIds: readonly string[],
): PollQuestion['results'] {
  const total = results.reduce((sum, { count }) => sum + count, chosenIds.length);
  const counts = new Map(results.map(({ choiceId, count }) => [choiceId, count]));
  return choices.map(({ choiceId }) => {
    const count = (counts.get(choiceId) ?? 0) + Number(chosenIds.includes(choiceId));
    return {
      choiceId,
      count,
      percent: Math.round((100 * count) / total),
      __typename: 'PollQuestionChoiceResult',
    };
  });
}

export interface PollRow {
  /** The row's key. The displayed question has its own, since it may also appear in the other section. */
  id: string;
  /** Undefined in the only row of an empty section. */
  question?: PollQuestion;
  isCurrentQuestion?: boolean;
}

export interface PollSection {
  type: 'displayed' | 'questions';
  title?: string;
  headerTestID: string;
  data: PollRow[];
}

interface Viewer {
  isModerator: boolean;
  myChoices: readonly string[];
}

function selectQuestions({ pollQuestions }: PollData, viewer: Viewer, displayedId?: string): PollQuestion[] {
  const { questions = [], timeSetting } = pollQuestions?.[0] ?? {};
  if (viewer.isModerator) return questions;
  if (timeSetting === 'manual') {
    return questions.filter(
      ({ status, questionId }) => status.status !== 'unopened' && questionId !== displayedId,
    );
  }
  const leadsOn = (before?: PollQuestion) =>
    !before ||
    before.status.status === 'closed' ||
    getAnsweredIds(before.choices, viewer.myChoices).length > 0;
  return questions.filter((_, index) => leadsOn(questions[index - 1])).reverse();
}

/**
 * Returns a section for the question on the live display, and one for the poll's questions. Returns no sections if
 * there are neither.
 */
export function toPollSections(poll: PollData, viewer: Viewer, translate: Translate): PollSection[] {
  const { isModerator } = viewer;
  const display = poll.currentQuestion;
  const displayed = (display?.currentQuestionType === 'livePolling' && display.livePollQuestion) || undefined;
  const rows = selectQuestions(poll, viewer, displayed?.questionId).map((question) => ({
    id: question.questionId,
    question,
    isCurrentQuestion: isModerator && question.questionId === displayed?.questionId,
  }));
  if (!displayed && !rows.length) return [];

  const hasTitles = isModerator || Boolean(displayed);
  const sections: PollSection[] = [];
  if (hasTitles) {
    sections.push({
      type: 'displayed',
      title: translate('PollDetailScreen-List-Section-Displayed'),
      headerTestID: 'current-poll-question-title',
      data: [{ id: 'displayed', question: displayed, isCurrentQuestion: !isModerator }],
    });
  }
  if (isModerator || rows.length) {
    sections.push({
      type: 'questions',
      title: hasTitles ? translate('PollDetailScreen-List-Section-Questions') : undefined,
      headerTestID: 'poll-questions-list-tile',
      data: rows.length ? rows : [{ id: 'no-questions' }],
    });
  }
  return sections;
}
