/*
 * Wraps the monitoring service so that the app can call it whether or not monitoring is enabled.
 * Each function first asks `getMonitoring` for the service and does nothing if the environment has
 * it disabled. Failures of the service itself are logged as warnings and not passed on to the
 * caller.
 */
import { monitoring } from '@/platform/reporting/monitoring';
import { getAppId } from '../appIdentity';
import { Logger } from '../logging/logger';
import { getContext } from '../logging/logging';
import { toSafeJson } from '../logging/safeJson';
import { buildConfig, type EnvironmentConfig, getConfig } from '../settings/configuration';

const logger = new Logger('Datadog');

/** Returns the monitoring service if the environment's configuration enables it. */
export const getMonitoring = (environment: string) =>
  getConfig(environment).datadogEnabled ? monitoring : undefined;

/** Starts monitoring. Only logs a failure, so that the app starts all the same. */
export async function initializeDatadog({ environment }: EnvironmentConfig): Promise<void> {
  const { DD_CLIENT_TOKEN, RUM_APPLICATION_ID, DD_SITE, SESSION_SAMPLING_RATE, ZOZIRA_VERSION } = buildConfig;
  try {
    // An unset or empty sampling rate is passed as undefined, because `Number` would turn these
    // into NaN or 0. The text "0" is truthy and still gives a rate of 0. The domains are one
    // string separated by spaces: "a.test b.test" becomes two entries.
    await getMonitoring(environment)?.initialize({
      clientToken: DD_CLIENT_TOKEN ?? '',
      applicationId: RUM_APPLICATION_ID ?? '',
      environment,
      site: DD_SITE,
      version: ZOZIRA_VERSION,
      sessionSampleRate: SESSION_SAMPLING_RATE ? Number(SESSION_SAMPLING_RATE) : undefined,
      firstPartyDomains: buildConfig.FIRST_PARTY_DOMAINS?.split(' ') ?? [],
    });
  } catch (error) {
    // `toSafeJson` hides credentials and keeps the message and stack, which plain `JSON.stringify`
    // omits for an error.
    logger.warn('Datadog initialization error. ', toSafeJson(error));
  }
}

/** Starts to report the screens that the root navigation container shows. */
export async function startDatadogTracking(environment: string, navigation: unknown): Promise<void> {
  const service = getMonitoring(environment);
  if (!service) return;
  try {
    await service.trackViews(navigation);
    // Sends the app's id, version and log context even if no event is open. Skipped if view
    // tracking fails.
    await setDatadogAttributes(environment, {});
  } catch (error) {
    logger.warn('Datadog tracking error. ', toSafeJson(error));
  }
}

export async function setDatadogUser(environment: string, user: { id?: string }): Promise<void> {
  const service = getMonitoring(environment);
  try {
    await service?.setUser(user);
  } catch (error) {
    logger.warn('Datadog set user error. ', toSafeJson(error));
  }
}

/**
 * `eventId` is taken out of the other attributes because it is sent under the name
 * `core.event.id`. Without an event that attribute is sent empty rather than left out.
 */
export async function setDatadogAttributes(
  environment: string,
  { eventId, ...attributes }: { eventId?: string; [name: string]: unknown },
): Promise<void> {
  const service = getMonitoring(environment);
  // Returns before `getAppId` is called, so a disabled service costs no lookup.
  if (!service) return;
  try {
    // Later spreads win: a caller's attribute replaces a context field of the same name, and both
    // can replace the three attributes above them.
    await service.setAttributes({
      zozira_app_id: await getAppId(),
      external_version: buildConfig.VERSION,
      'core.event.id': eventId ?? '',
      ...getContext(),
      ...attributes,
    });
  } catch (error) {
    logger.warn('Datadog set attributes error. ', toSafeJson(error));
  }
}
