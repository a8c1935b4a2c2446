import { operatingSystem } from '../device/operatingSystem';
import { buildSettings } from '../shell/buildSettings';

export interface ProductAnalytics {
  track(eventName: string, properties: Record<string, unknown>): void;
}

const clients = new Map<string, Promise<ProductAnalytics>>();

/** Returns the client for a project's token. All callers share it, because each client has its own queue and timer. */
export function openMixpanel(token: string): Promise<ProductAnalytics> {
  const client = clients.get(token) ?? startClient(token);
  clients.set(token, client);
  client.catch(() => clients.delete(token));
  return client;
}

async function startClient(token: string): Promise<ProductAnalytics> {
  // Loaded on first use, because builds without a token don't need it.
  const { Mixpanel } = await import('mixpanel-react-native');
  const trackAutomaticEvents = false;
  const client =
    operatingSystem === 'web'
      ? new Mixpanel(token, trackAutomaticEvents, false)
      : new Mixpanel(token, trackAutomaticEvents);
  await client.init(undefined, undefined, buildSettings.MIXPANEL_SERVER || undefined);
  return client;
}
