import type { PollQuestion } from '@/graphql/operations/polls';
import { optimisticResponseToQuestion, type PollData, toPollSections } from './pollSections';

type Status = PollQuestion['status']['status'];

/** Returns a question. The IDs of its choices are `<questionId>0`, `<questionId>1` and so on. */
const question = (questionId: string, status: Status, counts: (number | null)[] = [0]): PollQuestion => ({
  __typename: 'PollQuestion',
  pollId: 'poll',
  questionId,
  text: questionId,
  type: 'multipleChoice',
  displayType: null,
  status: { __typename: 'PollQuestionStatus', status, openedDateTime: null, closedDateTime: null },
  choices: counts.map((_, at) => ({
    __typename: 'PollQuestionChoice',
    choiceId: questionId + at,
    choice: '',
  })),
  results: counts.flatMap((count, at) =>
    count === null
      ? []
      : { __typename: 'PollQuestionChoiceResult', choiceId: questionId + at, count, percent: 0 },
  ),
});

test.each([
  [[3, 1], ['q0'], [80, 20]],
  [[7, null], ['q1'], [88, 13]],
  [
    [0, 0, 1],
    ['q0', 'q1'],
    [33, 33, 33],
  ],
])('the counts %j with the answer %j are shown as %j percent', (counts, chosen, percents) => {
  const results = optimisticResponseToQuestion(question('q', 'open', counts), chosen);
  expect(results.map(({ percent }) => percent)).toEqual(percents);
});

test.each<
  ['manual' | 'automatic', Status[], { answered?: string; displayed?: number; isModerator?: true }, string[]]
>([
  ['automatic', ['open', 'open', 'open'], {}, ['a']],
  ['automatic', ['open', 'closed', 'open', 'open'], { answered: 'a0' }, ['cba']],
  ['automatic', ['open', 'closed', 'open', 'open'], { displayed: 0 }, ['a', 'ca']],
  ['manual', ['open', 'unopened', 'closed'], { displayed: 0 }, ['a', 'c']],
  ['manual', ['unopened'], {}, []],
  ['manual', ['open', 'unopened'], { isModerator: true }, ['', 'ab']],
])(
  'the visible questions of a %s poll with the statuses %j, for %j',
  (timeSetting, statuses, { answered = '', displayed = -1, isModerator = false }, shown) => {
    const questions = statuses.map((status, at) => question('abcd'.charAt(at), status));
    const poll: PollData = {
      pollQuestions: [{ pollId: 'poll', eventId: '', sessionId: '', name: '', timeSetting, questions }],
      currentQuestion: {
        currentQuestionType: 'livePolling',
        livePollQuestion: questions[displayed] ?? null,
        sessionQaQuestion: null,
      },
    };
    const sections = toPollSections(poll, { isModerator, myChoices: [answered] }, (key) => key);
    expect(sections.map(({ data }) => data.map((row) => row.question?.questionId).join(''))).toEqual(shown);
  },
);
