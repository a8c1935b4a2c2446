import type { BuildSettings } from '@/platform/shell/buildSettings';

export type Deployment = 'pr50' | 'pr53';

export const deployments: Deployment[] = ['pr50', 'pr53'];

const SERVICES = [
  'tarnel',
  'login',
  'attendeeWeb',
  'gamification',
  'discussions',
  'couchbase',
  'analytics',
  'graphql',
] as const;

/** Base URL of each service of a deployment, without the path, which is the same for all deployments. */
export type ServiceUrls = Record<(typeof SERVICES)[number], string>;

export interface SharedUrls {
  streamChat: string;
  pubNubOrigin: string;
}

const DEFAULT_SANDBOX = 'http://localhost:4100';

/**
 * Returns the URL of the sandbox that replaces all services, or undefined if the build uses the real ones.
 * Development builds use a local sandbox even if the URLs of the real services are set, so that developers don't change
 * a real event by accident.
 */
export function getSandboxUrl(settings: BuildSettings): string | undefined {
  const usesRealServices = process.env.NODE_ENV === 'production' || settings.USE_REAL_SERVICES === 'true';
  return settings.SANDBOX_URL || (usesRealServices ? undefined : DEFAULT_SANDBOX);
}

export function readServiceUrls(settings: BuildSettings, deployment: Deployment): ServiceUrls {
  const sandbox = getSandboxUrl(settings);
  if (!sandbox) return readNamedUrls(settings, deployment);
  return {
    tarnel: sandbox,
    login: sandbox,
    attendeeWeb: sandbox,
    gamification: sandbox,
    // Both GraphQL services use the same path, so the sandbox serves one of them under a prefix.
    discussions: `${sandbox}/discussions`,
    couchbase: sandbox.replace(/^http/, 'ws'),
    analytics: sandbox,
    graphql: sandbox,
  };
}

export function readSharedUrls(settings: BuildSettings): SharedUrls {
  const sandbox = getSandboxUrl(settings);
  if (sandbox) return { streamChat: `${sandbox}/stream-chat`, pubNubOrigin: new URL(sandbox).host };
  return { streamChat: settings.STREAM_CHAT_URL ?? '', pubNubOrigin: settings.PUBNUB_ORIGIN ?? '' };
}

export const readMapsUrl = (settings: BuildSettings): string =>
  getSandboxUrl(settings) ?? 'https://maps.googleapis.com';

/** Returns the settings that a build lacks to reach the platform's services. */
export function findMissingSettings(settings: BuildSettings): string[] {
  const missing: string[] = [];
  if (!deployments.some((deployment) => deployment === settings.DEFAULT_VRASK_ENVIRONMENT)) {
    missing.push('DEFAULT_VRASK_ENVIRONMENT=pr50 (or pr53)');
  }
  if (getSandboxUrl(settings)) return missing;
  for (const deployment of deployments) {
    const urls = readNamedUrls(settings, deployment);
    const absent = SERVICES.filter((service) => !urls[service]);
    if (absent.length > 0) missing.push(`${getServicesSetting(deployment)} (${absent.join(', ')})`);
  }
  if (!settings.STREAM_CHAT_URL) missing.push('STREAM_CHAT_URL');
  if (!settings.PUBNUB_ORIGIN) missing.push('PUBNUB_ORIGIN');
  return missing;
}

export const getServicesSetting = (deployment: Deployment) =>
  deployment === 'pr50' ? 'PR50_SERVICES' : 'PR53_SERVICES';

function readNamedUrls(settings: BuildSettings, deployment: Deployment): ServiceUrls {
  const setting = getServicesSetting(deployment);
  let named: Partial<ServiceUrls>;
  try {
    named = JSON.parse(settings[setting] || '{}');
  } catch (cause) {
    throw new Error(`EXPO_PUBLIC_${setting} has to be JSON on one line, in single quotes.`, { cause });
  }
  return Object.fromEntries(SERVICES.map((service) => [service, named[service] ?? ''])) as ServiceUrls;
}
