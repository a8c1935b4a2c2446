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

/** What the cards read of a question. */
export interface QAQuestion extends Asker {
  id: string;
  text: string;
  answer?: string | null;
  status?: QAQuestionStatus;
  voteCount?: number;
  isVoted?: boolean | null;
  displayDateTime?: string | null;
  isCurrentQuestion?: boolean | null;
  /** The user has asked it. */
  isOwner?: boolean;
}

export const QUESTION_CARD_MAX_FONT_SCALE = 2;

/** Nobody who asked anonymously is named, whatever the record carries. */
export function getAskerName(
  { attendeeName, firstName, lastName, isAnonymous }: Asker,
  translate: Translate,
) {
  if (isAnonymous) return undefined;
  return firstName && lastName ? translate('Universal-FullName', { firstName, lastName }) : attendeeName;
}
