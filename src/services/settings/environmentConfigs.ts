import { type BuildSettings, buildSettings } from '@/platform/shell/buildSettings';
import { type Deployment, getSandboxUrl, readServiceUrls, readSharedUrls } from './serviceUrls';

interface ServiceSettings {
  url: string;
  fetchSize: number;
  /** Longest delay before a request to a busy server is retried, in milliseconds. */
  maxDelay: number;
}

/** Parameters of a live preview of an event's configuration: the page to open, and the organiser's token. */
export interface EventPreviewParams {
  sessionId: string;
  navigation: { path: string; allowedRoutes?: string[]; disabledRoutes?: string[] };
  plannerToken: string;
}

/** Configuration of one back-end deployment. */
export interface EnvironmentConfig {
  name: Deployment;
  coreEnvironment: string;
  /** The name used in document ids, database names and requests. */
  environment: string;
  authClientId: number;
  testAutomationEnabled: boolean;
  tarnelService: ServiceSettings;
  tarnelServiceV2: ServiceSettings;
  tarnelLoginService: ServiceSettings;
  attendeeLoginWeb: { url: string };
  gamificationService: ServiceSettings;
  discussionsService: { url: string };
  streamChatService: { url: string };
  couchbase: { url: string };
  analytics: { url: string };
  graphql: { uri: string };
  googleMap: { apiKey: { android: string; ios: string } };
  appStoreLinks: { ios: string; android: string };
  apsEnvironment: string;
  searchEnvironment: string[];
  pubNubCustomOrigin: string;
  mixpanel: { token: string };

  // Set from the options with which the app was launched.
  isAppetize?: boolean;
  datadogEnabled?: boolean;
  eventPreviewParams?: EventPreviewParams;
}

const service = (url: string): ServiceSettings => ({ url, fetchSize: 100, maxDelay: 4000 });

function describeEnvironment(
  name: Deployment,
  environment: string,
  settings: BuildSettings,
): EnvironmentConfig {
  const urls = readServiceUrls(settings, name);
  const { streamChat, pubNubOrigin } = readSharedUrls(settings);
  return {
    name,
    coreEnvironment: environment,
    environment,
    authClientId: 3413,
    testAutomationEnabled: false,
    tarnelService: service(`${urls.tarnel}/${name}/tarnel/v1`),
    tarnelServiceV2: service(`${urls.tarnel}/${name}/tarnel/v2`),
    tarnelLoginService: service(`${urls.login}/${name}/attendee-login/v1`),
    attendeeLoginWeb: { url: `${urls.attendeeWeb}/attendee-login` },
    gamificationService: service(`${urls.gamification}/${name}/gamification/v1`),
    discussionsService: { url: urls.discussions },
    streamChatService: { url: streamChat },
    couchbase: { url: `${urls.couchbase}/tarnel` },
    analytics: { url: `${urls.analytics}/factor/dai/v1/batch_facts` },
    graphql: { uri: `${urls.graphql}/api/graphql` },
    googleMap: {
      apiKey: {
        android: settings.GOOGLE_MAPS_KEY_ANDROID ?? '',
        ios: settings.GOOGLE_MAPS_KEY_IOS ?? '',
      },
    },
    appStoreLinks: { ios: settings.APP_STORE_LINK ?? '', android: settings.PLAY_STORE_LINK ?? '' },
    apsEnvironment: 'production',
    searchEnvironment: ['production', 'production-eu'],
    pubNubCustomOrigin: pubNubOrigin,
    // The sandbox doesn't replace Mixpanel, so trials would send their events to the real project.
    mixpanel: { token: getSandboxUrl(settings) ? '' : (settings.MIXPANEL_TOKEN ?? '') },
  };
}

export const vraskEnvironmentConfigs: Record<Deployment, EnvironmentConfig> = {
  pr50: describeEnvironment('pr50', 'production', buildSettings),
  pr53: describeEnvironment('pr53', 'production-eu', buildSettings),
};

export const environmentConfigs: Record<string, EnvironmentConfig> = {
  production: vraskEnvironmentConfigs.pr50,
  P2: vraskEnvironmentConfigs.pr50,
  'production-eu': vraskEnvironmentConfigs.pr53,
};
