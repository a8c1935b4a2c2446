import type { BuildSettings } from '../src/platform/shell/buildSettings';
import {
  deployments,
  findMissingSettings,
  getServicesSetting,
  readServiceUrls,
} from '../src/services/settings/serviceUrls';

interface Format {
  pattern: RegExp;
  description: string;
}

/** Without these settings the app starts, but logins fail, and links in mails neither log users in nor open events. */
const LOGIN_SETTINGS = ['SSO_REDIRECT_HOST', 'BRANCH_KEY', 'BRANCH_DOMAINS'] as const;

const HTTPS_URL: Format = {
  pattern: /^https:\/\/.*[^/]$/,
  description: 'a URL with https://, and without a slash at its end',
};
const SOCKET_URL: Format = {
  pattern: /^wss:\/\/.*[^/]$/,
  description: 'a URL with wss://, and without a slash at its end',
};
const HOST: Format = { pattern: /^[\w.:-]+$/, description: 'a host name, without https://' };
const HOSTS: Format = {
  pattern: /^[\w.\s-]+$/,
  description: 'host names without https://, separated by spaces',
};

const FORMATS: [keyof BuildSettings, Format][] = [
  ['STREAM_CHAT_URL', HTTPS_URL],
  ['PUBNUB_ORIGIN', HOST],
  ['SSO_REDIRECT_HOST', HOST],
  ['BRANCH_DOMAINS', HOSTS],
  ['MIXPANEL_SERVER', HTTPS_URL],
];

/**
 * Returns what is missing or malformed in the settings of a build for the real services. The app itself can't tell: most
 * mistakes look as if the phone was offline.
 */
export function findSettingMistakes(settings: BuildSettings): string[] {
  const describeMissing = (setting: string) => `${setting} is missing`;
  const mistakes = findMissingSettings(settings).map(describeMissing);
  if (settings.SANDBOX_URL) return mistakes;
  mistakes.push(...LOGIN_SETTINGS.filter((setting) => !settings[setting]).map(describeMissing));

  const check = (name: string, value: string | undefined, { pattern, description }: Format) => {
    if (value && !pattern.test(value)) mistakes.push(`${name} has to be ${description}`);
  };
  for (const deployment of deployments) {
    for (const [service, url] of Object.entries(readServiceUrls(settings, deployment))) {
      const name = `${getServicesSetting(deployment)} (${service})`;
      check(name, url, service === 'couchbase' ? SOCKET_URL : HTTPS_URL);
    }
  }
  for (const [setting, format] of FORMATS) check(setting, settings[setting], format);
  return mistakes;
}
