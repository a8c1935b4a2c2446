import { getDateTimeOverride, toDate } from '@/services/dates';

const DiscussionType = { TEXT: 'TEXT', VIDEO: 'VIDEO', VIDEO_AND_TEXT: 'VIDEO_AND_TEXT' } as const;

export const DiscussionStatus = { ACTIVE: 'ACTIVE', UPCOMING: 'UPCOMING', OVER: 'OVER' } as const;

export type TextStatus = keyof typeof DiscussionStatus;

export interface TimeFrame {
  startDate?: string | null;
  endDate?: string | null;
}

/**
 * Returns whether a discussion's chat is upcoming, active or over, and null for a discussion without a chat. The status
 * from the service applies, unless a developer has overridden the date.
 */
export function getTextStatus(
  serviceStatus: TextStatus | null | undefined,
  type: string | null,
  eventFrame: TimeFrame,
  ownFrame: TimeFrame,
): TextStatus | null {
  const override = getDateTimeOverride();
  if (serviceStatus && !override) return serviceStatus;
  const hasChat = type === DiscussionType.TEXT || type === DiscussionType.VIDEO_AND_TEXT;
  if (!eventFrame.startDate || !eventFrame.endDate || !hasChat) return null;

  const { startDate, endDate } = ownFrame.startDate ? ownFrame : eventFrame;
  const now = override ?? new Date();
  if (startDate && now < toDate(startDate)) return DiscussionStatus.UPCOMING;
  return endDate && now > toDate(endDate) ? DiscussionStatus.OVER : DiscussionStatus.ACTIVE;
}

/** How often screens refetch their discussions' status, in milliseconds. */
export const DISCUSSION_REFRESH_INTERVAL = 30_000;
