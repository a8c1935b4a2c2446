interface MonitoringSettings {
  clientToken: string;
  applicationId: string;
  environment: string;
  /** The region of the monitoring service. */
  site?: string;
  version?: string;
  /** Percentage of sessions that are reported. */
  sessionSampleRate?: number;
  /** Requests to these domains and their subdomains are traced. */
  firstPartyDomains: string[];
}

/** Service that collects errors, requests and usage from users' phones. */
export interface Monitoring {
  initialize(settings: MonitoringSettings): Promise<void>;
  /** Reports each screen that the root navigation container shows. */
  trackViews(navigation: unknown): Promise<void>;
  /** Sets the user for all later reports. Without an id, they have no user. */
  setUser(user: { id?: string }): Promise<void>;
  setAttributes(attributes: Record<string, unknown>): Promise<void>;
  addAction(name: string, attributes: object): Promise<void>;
  addError(message: string, stack: string, attributes: object): Promise<void>;
  warn(message: string, attributes: object): Promise<void>;
}

// Loaded on first use, because most starts of the app need no monitoring.
const loadSdk = () => import('@datadog/mobile-react-native');

export const monitoring: Monitoring | undefined = {
  async initialize(settings: MonitoringSettings) {
    const { CoreConfiguration, DdRum, DdSdkReactNative, PropagatorType, SdkVerbosity, TrackingConsent } =
      await loadSdk();
    // Removes the query from reported URLs, since it can contain keys and magic links. The SDK's `resourceEventMapper`
    // can't do this, because it gets no URLs of `fetch` requests.
    const { startResource } = DdRum;
    DdRum.startResource = (key, method, url, ...details) =>
      startResource(key, method, url.replace(/\?.*/s, ''), ...details);
    const { clientToken, applicationId, environment, sessionSampleRate, firstPartyDomains } = settings;
    await DdSdkReactNative.initialize(
      new CoreConfiguration(clientToken, environment, TrackingConsent.GRANTED, {
        site: settings.site,
        version: settings.version,
        verbosity: SdkVerbosity.ERROR,
        logsConfiguration: {},
        traceConfiguration: {},
        rumConfiguration: {
          applicationId,
          trackInteractions: true,
          // Accessibility labels may contain names of people.
          useAccessibilityLabel: false,
          trackResources: true,
          // Tracks Expo's `fetch`, which the app uses on phones.
          trackFetchResources: true,
          trackErrors: true,
          nativeCrashReportEnabled: true,
          sessionSampleRate,
          firstPartyHosts: firstPartyDomains.map((match) => ({
            match,
            propagatorTypes: [PropagatorType.DATADOG, PropagatorType.TRACECONTEXT],
          })),
        },
      }),
    );
  },

  async trackViews(navigation) {
    const { DdRumReactNavigationTracking } = await import('@datadog/mobile-react-navigation');
    type Container = Parameters<typeof DdRumReactNavigationTracking.startTrackingViews>[0];
    DdRumReactNavigationTracking.startTrackingViews(navigation as Container);
  },

  async setUser({ id, ...rest }) {
    const { DdSdkReactNative } = await loadSdk();
    await (id ? DdSdkReactNative.setUserInfo({ id, ...rest }) : DdSdkReactNative.clearUserInfo());
  },

  async setAttributes(attributes) {
    const { DdSdkReactNative } = await loadSdk();
    await DdSdkReactNative.addAttributes(attributes);
  },

  async addAction(name, attributes) {
    const { DdRum, RumActionType } = await loadSdk();
    await DdRum.addAction(RumActionType.CUSTOM, name, attributes);
  },

  async addError(message, stack, attributes) {
    const { DdRum, ErrorSource } = await loadSdk();
    await DdRum.addError(message, ErrorSource.CUSTOM, stack, attributes);
  },

  async warn(message, attributes) {
    const { DdLogs } = await loadSdk();
    await DdLogs.warn(message, attributes);
  },
};
