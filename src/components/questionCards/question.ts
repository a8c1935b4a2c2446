import type { Translate } from '@/localization/translate';

export const QAQuestionStatus = {
  APPROVED: 'approved',
  DECLINED: 'declined',
  ANSWERED: 'answered',
  PENDING: 'pending',
} as const;
export type QAQuestionStatus = (typeof QAQuestionStatus)[keyof typeof QAQuestionStatus];

export interface Asker {
  attendeeId?: string | null;
  attendeeName?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  isAnonymous?: boolean | null;
}

/** The fields of a question that its cards show. */
export interface QAQuestion extends Asker {
  id: string;
  text: string;
  answer?: string | null;
  status?: QAQuestionStatus;
  voteCount?: number;
  isVoted?: boolean | null;
  displayDateTime?: string | null;
  isCurrentQuestion?: boolean | null;
  /** Whether the user has asked this question. */
  isOwner?: boolean;
}

export const QUESTION_CARD_MAX_FONT_SCALE = 2;

/** Returns the name of the attendee who has asked a question, or undefined if the question is anonymous. */
export function getAskerName(
  { attendeeName, firstName, lastName, isAnonymous }: Asker,
  translate: Translate,
) {
  if (isAnonymous) return undefined;
  return firstName && lastName ? translate('Universal-FullName', { firstName, lastName }) : attendeeName;
}
