import type { TappedNotification } from '@/navigation/routeParams';
import type { PushMessage } from '@/platform/push/types';
import { getPayload } from '@/services/announcements/pushNotifications';
import { asRecord, asString } from '@/theme/records';

export const LINKED_PAGE_TYPES = {
  HOME: 'Home',
  SESSIONS: 'Sessions',
  SPEAKERS: 'Speakers',
  EXHIBITORS: 'Exhibitors',
  FLOOR_PLAN: 'FloorPlan',
  SCHEDULE: 'Schedule',
  CUSTOM_PAGES: 'CustomPages',
  SURVEYS: 'Surveys',
} as const;

export type LinkedContent = Pick<TappedNotification, 'contentType' | 'content'>;

/** Returns the valid parts of an announcement's link. The result is empty if the link has an unknown type. */
export function parseLinkedContent(linkedContent: unknown): LinkedContent {
  const { contentType, content } = asRecord(linkedContent);
  if (contentType !== 'LinkedPage' && contentType !== 'WebUrl') return {};
  const { type, id, name, href } = asRecord(content);
  return {
    contentType,
    content: { type: asString(type), id: asString(id), name: asString(name), href: asString(href) },
  };
}

export const leadsToSurvey = ({ content }: LinkedContent): boolean =>
  content?.type === LINKED_PAGE_TYPES.SURVEYS;

/**
 * Converts a push message. Returns undefined if it isn't an announcement, and throws if its link is a string but not
 * JSON.
 */
export function toTappedNotification(message: PushMessage): TappedNotification | undefined {
  const data = getPayload(message);
  const eventId = asString(data?.entityId);
  const environment = asString(data?.environment);
  if (!data || !eventId || !environment) return undefined;
  const { linkedContent, channelName, id, isPush } = data;
  return {
    ...parseLinkedContent(
      linkedContent && typeof linkedContent === 'string' ? JSON.parse(linkedContent) : linkedContent,
    ),
    data,
    eventId,
    environment,
    channelName: asString(channelName) ?? '',
    notificationId: asString(id) ?? '',
    isClickedFromPush: Boolean(isPush),
  };
}
