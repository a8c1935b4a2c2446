import { operatingSystem } from '../device/operatingSystem';
import { buildSettings } from '../shell/buildSettings';

export interface ProductAnalytics {
  track(eventName: string, properties: Record<string, unknown>): void;
}

const clients = new Map<string, Promise<ProductAnalytics>>();

/** The client of a project. There is one for each, since it keeps a queue of its own and a timer. */
export function openMixpanel(token: string): Promise<ProductAnalytics> {
  const client = clients.get(token) ?? startClient(token);
  clients.set(token, client);
  client.catch(() => clients.delete(token));
  return client;
}

async function startClient(token: string): Promise<ProductAnalytics> {
  // Loaded on first use: builds without a token do without it.
  const { Mixpanel } = await import('mixpanel-react-native');
  const trackAutomaticEvents = false;
  const client =
    operatingSystem === 'web'
      ? new Mixpanel(token, trackAutomaticEvents, false)
      : new Mixpanel(token, trackAutomaticEvents);
  await client.init(undefined, undefined, buildSettings.MIXPANEL_SERVER || undefined);
  return client;
}
