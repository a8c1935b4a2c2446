import type { TappedNotification } from '@/navigation/routeParams';
import type { PushMessage } from '@/platform/push/types';
import { getPayload } from '@/services/announcements/pushDelivery';
import { recordOf, textOf } from '@/theme/records';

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

export type Link = Pick<TappedNotification, 'contentType' | 'content'>;

/** Of what an announcement says that it links to, the parts that make sense. */
export function readLink(linkedContent: unknown): Link {
  const { contentType, content } = recordOf(linkedContent);
  if (contentType !== 'LinkedPage' && contentType !== 'WebUrl') return {};
  const { type, id, name, href } = recordOf(content);
  return {
    contentType,
    content: { type: textOf(type), id: textOf(id), name: textOf(name), href: textOf(href) },
  };
}

export const leadsToSurvey = ({ content }: Link): boolean => content?.type === LINKED_PAGE_TYPES.SURVEYS;

/** Nothing for a notification that is no announcement. Throws when its link is a text but no JSON. */
export function toTappedNotification(message: PushMessage): TappedNotification | undefined {
  const data = getPayload(message);
  const eventId = textOf(data?.entityId);
  const environment = textOf(data?.environment);
  if (!data || !eventId || !environment) return undefined;
  const { linkedContent, channelName, id, isPush } = data;
  return {
    ...readLink(
      linkedContent && typeof linkedContent === 'string' ? JSON.parse(linkedContent) : linkedContent,
    ),
    data,
    eventId,
    environment,
    channelName: textOf(channelName) ?? '',
    notificationId: textOf(id) ?? '',
    isClickedFromPush: Boolean(isPush),
  };
}
