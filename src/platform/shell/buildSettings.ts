import Constants from 'expo-constants';

/** What a build of the app is given. Every value is a text; a setting that the build lacks is absent. */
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

  /** One local address that stands for every service. */
  SANDBOX_URL?: string;
  /** JSON: the addresses of a deployment's services, as `ServiceUrls` names them. */
  PR50_SERVICES?: string;
  PR53_SERVICES?: string;
  STREAM_CHAT_URL?: string;
  /** A host name, without a scheme. */
  PUBNUB_ORIGIN?: string;
  APP_STORE_LINK?: string;
  PLAY_STORE_LINK?: string;
  /** The page behind the maker's logo. */
  HOME_PAGE_URL?: string;
  SSO_REDIRECT_HOST?: string;

  /** Without it the phones follow no links of the Branch service. */
  BRANCH_KEY?: string;
  /** The hosts of the service's links, separated by blanks. */
  BRANCH_DOMAINS?: string;
  GOOGLE_MAPS_KEY_IOS?: string;
  GOOGLE_MAPS_KEY_ANDROID?: string;
  MIXPANEL_TOKEN?: string;
  /** The address that takes the events of a project in the EU or India. */
  MIXPANEL_SERVER?: string;
  DATADOG_ENABLED?: string;
  DD_CLIENT_TOKEN?: string;
  RUM_APPLICATION_ID?: string;
  DD_SITE?: string;
  SESSION_SAMPLING_RATE?: string;
  /** The domains of the platform's own services, separated by blanks: requests to them are traced. */
  FIRST_PARTY_DOMAINS?: string;
}

/** The shell carries them: `app.config.js` puts them there when it is built. */
export const buildSettings: BuildSettings = Constants.expoConfig?.extra?.buildSettings ?? {};
