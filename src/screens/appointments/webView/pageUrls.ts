import { uriReference } from '@/components/utilities/urls';
import type { RouteParams } from '@/navigation/routeParams';
import type { EventKey } from '@/services/eventKey';
import { getConfig } from '@/services/settings/configuration';

type PageParams = Partial<RouteParams['AppointmentWebView']>;

/** All but the environment, which the configuration has to know, may be any text from outside. */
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

/** None where the parameters name no appointment to view, as those of a link don't. */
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
