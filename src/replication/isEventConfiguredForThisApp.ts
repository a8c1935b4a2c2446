import { getEventDatabase } from '@/database/eventDatabase';
import { systemDatabase } from '@/database/systemDatabase';
import { getAppIdOrVirtual } from '@/services/appIdentity';
import { Logger } from '@/services/logging/logger';
import { isAppInLivePreview } from '@/services/settings/configuration';

const logger = new Logger('eventDiscovery');

/**
 * Whether the event belongs to this app. An organiser can move it to another one. The demo event belongs to all apps.
 */
export async function isEventConfiguredForThisApp(environment: string, eventId: string): Promise<boolean> {
  if (isAppInLivePreview()) return true;
  const database = await getEventDatabase(environment, eventId);
  const settings = await database.getDocument<{ appId?: unknown }>('EventMobileSettings');
  const appId = typeof settings?.appId === 'string' ? settings.appId : undefined;
  if (!appId || appId === (await getAppIdOrVirtual())) return true;

  const demo = await systemDatabase.getEnvironmentDocument<{ eventId?: string }>(
    'DemoEvents',
    'DEMO_EVENT',
    environment,
  );
  if (demo?.eventId === eventId) return true;
  logger.warn('Attempting to open an event that is not associated to this app.');
  return false;
}
