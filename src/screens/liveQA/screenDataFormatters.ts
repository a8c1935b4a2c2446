import { QAQuestionStatus } from '@/components/questionCards/question';
import type { AllQuestions, Question } from '@/graphql/operations/liveQA';
import { CURRENT_QUESTION_TYPE, SORTING, type SortKey } from '@/shared/liveQA/constants';

export type ListedQuestion = Question & { isOwner: boolean };

type Data = AllQuestions | null | undefined;
type AttendeeId = string | null | undefined;

const compareTimes = (first: string, second: string) => Number(first > second) - Number(first < second);

const ORDERS: Record<SortKey, (first: Question, second: Question) => number> = {
  MOST_VOTES: (first, second) => second.voteCount - first.voteCount || ORDERS.OLDEST(first, second),
  RECENT: (first, second) => ORDERS.OLDEST(second, first),
  OLDEST: (first, second) => compareTimes(first.statusChangeDateTime, second.statusChangeDateTime),
  CREATE: (first, second) => compareTimes(second.createDateTime, first.createDateTime),
};

const sortQuestions = (questions: ListedQuestion[], sortKey: SortKey) => questions.sort(ORDERS[sortKey]);

/**
 * The list item of each cached question. The cache returns the same object for an unchanged question, so its list item
 * stays the same, too, and its card doesn't render again.
 */
const listItems = new WeakMap<Question, ListedQuestion>();

function toListItem(question: Question, attendeeId: AttendeeId): ListedQuestion {
  const isOwner = Boolean(attendeeId) && question.attendeeId === attendeeId;
  const known = listItems.get(question);
  if (known?.isOwner === isOwner) return known;
  const item = { ...question, isOwner, isCurrentQuestion: false };
  listItems.set(question, item);
  return item;
}

function listQuestions(
  data: Data,
  attendeeId: AttendeeId,
  sortKey: SortKey,
  isListed: (question: Question) => boolean,
) {
  const questions = data?.qaQuestions?.questions.filter(isListed) ?? [];
  return sortQuestions(
    questions.map((question) => toListItem(question, attendeeId)),
    sortKey,
  );
}

function getDisplayedQuestion(data: Data): Question | undefined {
  const { currentQuestionType, sessionQaQuestion } = data?.currentQuestion ?? {};
  const isShown = currentQuestionType === CURRENT_QUESTION_TYPE.QA && sessionQaQuestion;
  return isShown ? { ...sessionQaQuestion, isCurrentQuestion: true } : undefined;
}

export function attendeeScreenDataFormatter(
  data: Data,
  sortKey: SortKey = SORTING.MOST_VOTES,
  attendeeId?: AttendeeId,
) {
  const displayedQuestion = getDisplayedQuestion(data);
  const isListed = ({ id, status }: Question) =>
    (status === QAQuestionStatus.APPROVED || status === QAQuestionStatus.ANSWERED) &&
    id !== displayedQuestion?.id;
  return { displayedQuestion, attendeeQuestions: listQuestions(data, attendeeId, sortKey, isListed) };
}

const withStatus = (status: QAQuestionStatus) => (question: Question) => question.status === status;

export const pendingScreenDataFormatter = (data: Data, attendeeId: AttendeeId) =>
  listQuestions(data, attendeeId, SORTING.OLDEST, withStatus(QAQuestionStatus.PENDING));

export const declinedScreenDataFormatter = (data: Data, attendeeId: AttendeeId, sortKey: SortKey) =>
  listQuestions(data, attendeeId, sortKey, withStatus(QAQuestionStatus.DECLINED));

/** Returns the approved questions and the displayed one, which stays in the list while its status is approved. */
export function approvedScreenDataFormatter(data: Data, attendeeId: AttendeeId, sortKey: SortKey) {
  const displayedQuestion = getDisplayedQuestion(data);
  const approvedQuestions = listQuestions(
    data,
    attendeeId,
    sortKey,
    withStatus(QAQuestionStatus.APPROVED),
  ).map((question) =>
    question.id === displayedQuestion?.id ? { ...question, isCurrentQuestion: true } : question,
  );
  return { displayedQuestion, approvedQuestions };
}

export function answeredScreenDataFormatter(data: Data, attendeeId: AttendeeId, sortKey: SortKey) {
  const displayedQuestion = getDisplayedQuestion(data);
  const isListed = ({ id, status }: Question) =>
    status === QAQuestionStatus.ANSWERED && id !== displayedQuestion?.id;
  return { displayedQuestion, answeredQuestions: listQuestions(data, attendeeId, sortKey, isListed) };
}
