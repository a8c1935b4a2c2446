import { uriReference } from '@/components/utilities/urls';
import type { RouteParams } from '@/navigation/routeParams';
import type { EventKey } from '@/services/eventKey';
import { getConfig } from '@/services/settings/configuration';

type PageParams = Partial<RouteParams['AppointmentWebView']>;

/**
 * Returns a URL of the platform that redirects to a page. All values may come from a link, so they are encoded. Only
 * the environment is safe, since `getConfig` has to know it.
 */
function getRedirectUrl(
  { environment, eventId }: EventKey,
  path: string[],
  query: Record<string, string | null | undefined>,
): string {
  const segments = ['events', eventId, ...path, 'redirect'].map(encodeURIComponent);
  const values = Object.entries(query).map(([key, value]) =>
    value ? `&${key}=${encodeURIComponent(value)}` : '',
  );
  return `${getConfig(environment).tarnelService.url}/${segments.join('/')}?environment=${environment}${values.join('')}`;
}

/**
 * Returns the URL for creating or viewing an appointment. Returns `undefined` if an appointment's id is missing, as
 * after a link.
 */
export function getPageUrl(event: EventKey, params: PageParams, timezone: string, locale: string) {
  const id = params.operation === 'create' ? [] : [params.appointmentId ?? ''];
  if (id.includes('')) return undefined;
  return getRedirectUrl(event, ['appointments', ...id], {
    tz: timezone,
    appointmentType: params.appointmentType?.toLowerCase(),
    appointmentInviteeId: params.attendeeId,
    exhibitorId: params.exhibitorId,
    error: params.errorResx,
    locale,
  });
}

export const getMeetingRedirectUrl = (event: EventKey, meetingId: string, oneTimeUseCode: string): string =>
  getRedirectUrl(event, ['appointment-meetings', meetingId], { oneTimeUseCode });

export function getOrigin(url: string): string {
  const [, scheme = '', , authority = ''] = uriReference.exec(url) ?? [];
  return (scheme + authority).toLowerCase();
}
