import { assertEventKey } from '@/services/eventKey';
import { Logger } from '@/services/logging/logger';
import { metricEventTypes, recordMetric } from '@/services/reporting/metrics';
import { NavigationActions } from './navigationActions';
import { eventNavigator } from './routes';

const logger = new Logger('DeepLinkManager');

const parseText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

const parseFlag = (value: unknown) => value === true || value === 'true';

/** Reads the known parameters of a link. Values of an unexpected type are ignored. */
export const parseDeepLink = (params: Record<string, unknown>) => ({
  feature: parseText(params['~feature']) ?? '',
  url: parseText(params['~referring_link']) ?? '',
  matchGuaranteed: parseFlag(params['+match_guaranteed']),
  isFirstSession: parseFlag(params['+is_first_session']),
  expired: parseFlag(params.expired),
  version: parseText(params.version),
  environment: parseText(params.environment) ?? '',
  eventId: parseText(params.eventId) ?? '',
  entityId: parseText(params.entityId),
  pin: parseText(params.pin),
  magicTokenId: parseText(params.magicTokenId),
  magicTokenVerificationId: parseText(params.magicTokenVerificationId),
});

export type DeepLink = ReturnType<typeof parseDeepLink>;

function hasValidEventKey({ environment, eventId }: DeepLink): boolean {
  try {
    assertEventKey(environment, eventId);
    return environment !== '';
  } catch {
    return false;
  }
}

function followLoginLink(link: DeepLink, offline: boolean): void {
  const { environment, eventId, entityId: sessionId, matchGuaranteed, expired } = link;
  const details = { environment, eventId, matchGuaranteed, expired, offline };
  recordMetric(metricEventTypes.MAGIC_LINK_OPENED, details, true);

  if (offline) NavigationActions.openMagicLinkOfflineError();
  // The event's screen shows an error for an invalid environment or event id.
  else if (!hasValidEventKey(link)) NavigationActions.openEvent(environment, eventId);
  else if (expired) {
    NavigationActions.openMagicLinkExpiration({
      environment,
      eventId,
      redirect: eventNavigator.name,
      forceCloseEvent: true,
    });
  } else if (matchGuaranteed) {
    const { pin, magicTokenId, magicTokenVerificationId } = link;
    NavigationActions.openMagicLinkVerification(
      eventId,
      sessionId,
      pin,
      environment,
      magicTokenId,
      magicTokenVerificationId,
    );
  } else {
    logger.warn('Login deeplink did not guarantee match. Attempting to open event', {
      ...details,
      sessionId,
    });
    NavigationActions.openEvent(environment, eventId);
  }
}

export function openDeepLink(link: DeepLink, offline: boolean): void {
  if (link.feature === 'login') followLoginLink(link, offline);
  else if (link.feature !== 'openEvent') logger.warn(`Unhandled deep link: ${link.feature}`);
  else if (!link.expired) NavigationActions.openEvent(link.environment, link.eventId);
}
