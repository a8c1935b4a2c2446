import { buildSettings } from '@/platform/shell/buildSettings';
import type { LaunchOptions } from '@/platform/shell/launchOptions';
import { Logger } from '../logging/logger';
import { parseBoolean } from '../parseBoolean';
import {
  type EnvironmentConfig,
  type EventPreviewParams,
  environmentConfigs,
  vraskEnvironmentConfigs,
} from './environmentConfigs';
import { findMissingSettings } from './serviceUrls';

export type { EnvironmentConfig, EventPreviewParams } from './environmentConfigs';
export { environmentConfigs } from './environmentConfigs';

/** The build's settings, with "true" and "false" converted to booleans. */
export interface BuildConfig {
  DEFAULT_VRASK_ENVIRONMENT?: string;
  VERSION?: string;
  ZOZIRA_VERSION?: string;
  DISPLAY_NAME?: string;
  MOBILE_CENTER_APP_ID?: string;
  IS_DEFAULT_APP?: boolean;
  IS_MULTI_ENVIRONMENT_SEARCH?: boolean;
  EVENT_SEARCH_HEADER_TYPE?: string;
  PUSH_NOTIFICATIONS_ENABLED?: boolean;
  HOME_PAGE_URL?: string;
  /** Host to which single sign-on redirects the user after the login. */
  SSO_REDIRECT_HOST?: string;
  THEME_PRIMARY_COLOR?: string;
  THEME_SECONDARY_COLOR?: string;
  DATADOG_ENABLED?: boolean;
  DD_CLIENT_TOKEN?: string;
  RUM_APPLICATION_ID?: string;
  DD_SITE?: string;
  SESSION_SAMPLING_RATE?: string;
  FIRST_PARTY_DOMAINS?: string;
}

export const buildConfig: BuildConfig = Object.fromEntries(
  Object.entries(buildSettings).map(([name, value]) => [name, parseBoolean(value)]),
);

const defaultConfig: EnvironmentConfig =
  buildConfig.DEFAULT_VRASK_ENVIRONMENT === 'pr53'
    ? vraskEnvironmentConfigs.pr53
    : vraskEnvironmentConfigs.pr50;

export const defaultEnvironment: string = defaultConfig.environment;

const logger = new Logger('loadConfig');
let systemConfig = defaultConfig;

/** Sets the environment that the app uses. Called once, at start-up. */
export async function setDefault(
  environment: string,
  launchOptions: LaunchOptions = {},
): Promise<EnvironmentConfig> {
  const missing = findMissingSettings(buildSettings);
  if (missing.length > 0) {
    throw new Error(`This build lacks settings that it can't work without: ${missing.join('; ')}`);
  }
  systemConfig = injectRuntimeChanges(findRecord(environment), launchOptions);
  return systemConfig;
}

/** Returns the configuration of the environment that was chosen at start-up. It is always the same object. */
export const getSystemConfig = (): EnvironmentConfig => systemConfig;

/** Returns a copy of an environment's configuration, with the launch options, which apply to all environments. */
export function getConfig(environment: string): EnvironmentConfig {
  const { testAutomationEnabled, isAppetize, datadogEnabled, eventPreviewParams } = systemConfig;
  const record = findRecord(environment);
  return { ...record, testAutomationEnabled, isAppetize, datadogEnabled, eventPreviewParams };
}

function injectRuntimeChanges(
  record: EnvironmentConfig,
  { isAppium, isAppetize, enableDatadog, eventPreviewParamsStr, configEnvironment }: LaunchOptions = {},
): EnvironmentConfig {
  return {
    ...record,
    testAutomationEnabled: isAppium ?? false,
    isAppetize: isAppetize ?? false,
    datadogEnabled: buildConfig.DATADOG_ENABLED === true && (enableDatadog ?? false),
    eventPreviewParams: eventPreviewParamsStr
      ? parseEventPreviewParamsString(eventPreviewParamsStr, configEnvironment ?? defaultEnvironment)
      : undefined,
  };
}

/** Whether the app was started to show an organiser how an event's configuration will look. */
export const isAppInLivePreview = (): boolean => Boolean(systemConfig.eventPreviewParams);

export const getAppLivePreviewParams = (): EventPreviewParams | undefined => systemConfig.eventPreviewParams;

function parseEventPreviewParamsString(text: string, environment: string): EventPreviewParams | undefined {
  const params: Partial<EventPreviewParams> | null = JSON.parse(text);
  if (!params) {
    logger.error(`Invalid event preview string "${text}`);
    return undefined;
  }
  const { sessionId, navigation, plannerToken } = params;
  if (!sessionId || !navigation?.path || !plannerToken) {
    // Logs only the names: the parameters contain the organiser's token, and log entries leave the phone.
    const missing = Object.entries({ sessionId, 'navigation.path': navigation?.path, plannerToken })
      .filter(([, value]) => !value)
      .map(([name]) => name);
    logger.error('Missing required keys in event preview parameters: ', missing);
    return undefined;
  }
  const path = navigation.path.startsWith('events/') ? `${environment}/${navigation.path}` : navigation.path;
  return { ...params, sessionId, plannerToken, navigation: { ...navigation, path } };
}

function findRecord(environment: string): EnvironmentConfig {
  const record = Object.hasOwn(environmentConfigs, environment) ? environmentConfigs[environment] : undefined;
  if (record) return record;
  throw new Error(
    `Could not get config for environment ${environment}. Please make sure the config is included.`,
  );
}

/** Returns the URL of PubNub. It has the same protocol as the platform's services: https, or http in a sandbox. */
export function getPubNubUrl(environment: string): URL {
  const { tarnelService, pubNubCustomOrigin } = getConfig(environment);
  return new URL(`${new URL(tarnelService.url).protocol}//${pubNubCustomOrigin}`);
}
