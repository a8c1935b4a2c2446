import Constants from 'expo-constants';

/** Settings of a build. All values are strings, and a missing setting is undefined. */
export interface BuildSettings {
  /** "pr50" or "pr53": the deployment that the build starts with. */
  DEFAULT_VRASK_ENVIRONMENT?: string;
  VERSION?: string;
  ZOZIRA_VERSION?: string;
  DISPLAY_NAME?: string;
  MOBILE_CENTER_APP_ID?: string;
  IS_DEFAULT_APP?: string;
  IS_MULTI_ENVIRONMENT_SEARCH?: string;
  EVENT_SEARCH_HEADER_TYPE?: string;
  PUSH_NOTIFICATIONS_ENABLED?: string;
  THEME_PRIMARY_COLOR?: string;
  THEME_SECONDARY_COLOR?: string;

  /** URL of a local sandbox that replaces all services. */
  SANDBOX_URL?: string;
  /** "true" lets a development build use the real services. Releases always do, unless they have a sandbox. */
  USE_REAL_SERVICES?: string;
  /** URLs of a deployment's services, as JSON in the format of `ServiceUrls`. */
  PR50_SERVICES?: string;
  PR53_SERVICES?: string;
  STREAM_CHAT_URL?: string;
  /** A host name, without a scheme. */
  PUBNUB_ORIGIN?: string;
  APP_STORE_LINK?: string;
  PLAY_STORE_LINK?: string;
  /** Web page that opens when the user taps the Zozira logo. */
  HOME_PAGE_URL?: string;
  /** Host of the URL to which single sign-on redirects, as the login service has registered it for this app. */
  SSO_REDIRECT_HOST?: string;

  /** Without this key, phones don't open Branch links. */
  BRANCH_KEY?: string;
  /** Hosts of the Branch links, separated by spaces. */
  BRANCH_DOMAINS?: string;
  GOOGLE_MAPS_KEY_IOS?: string;
  GOOGLE_MAPS_KEY_ANDROID?: string;
  MIXPANEL_TOKEN?: string;
  /** URL of the Mixpanel server for projects in the EU or India. */
  MIXPANEL_SERVER?: string;
  DATADOG_ENABLED?: string;
  DD_CLIENT_TOKEN?: string;
  RUM_APPLICATION_ID?: string;
  DD_SITE?: string;
  SESSION_SAMPLING_RATE?: string;
  /** Domains of the platform's own services, separated by spaces. Monitoring traces the requests to them. */
  FIRST_PARTY_DOMAINS?: string;
}

/** `app.config.js` adds the settings to the native app when it is built. */
export const buildSettings: BuildSettings = Constants.expoConfig?.extra?.buildSettings ?? {};
