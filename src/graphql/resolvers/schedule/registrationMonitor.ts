import type { EventDatabase } from '@/database/eventDatabase';
import { onAnyChange, refreshAllCachedEntries } from '../../cacheMonitors';
import type { CacheMonitor } from '../../resolverContext';
import { getFilterDataAndRegistrationPathForUser } from '../sessions/attendeeSessionFilters';
import { sessionResolverDefinition } from '../sessions/session';
import { showInclusionChange } from '../sessions/sessionAggregates';
import { forgetSchedule } from './scheduleEntries';

const REGISTRATION_DOCUMENTS = ['UserData', 'AttendeeLocal', 'AdmissionItem', 'RegistrationPath'];

async function describeRegistration(database: EventDatabase): Promise<string> {
  const registration = await getFilterDataAndRegistrationPathForUser(database);
  const { attendeeId } = registration;
  // There is no schedule before the profile is there, however little that says.
  const hasProfile = Boolean(attendeeId && (await database.getDocument('AttendeeLocal', attendeeId)));
  return JSON.stringify({ ...registration, hasProfile });
}

/**
 * The registration decides which sessions there are to see, and what may be done about each. Its documents
 * also change with every chosen filter and every renewal of the profile, which is no reason to read them all.
 */
export const registrationCacheMonitor: CacheMonitor = async (client, context) => {
  // What couldn't be read differs from whatever is read next.
  let known = describeRegistration(context.eventDatabase).catch(() => undefined);

  const start = onAnyChange(REGISTRATION_DOCUMENTS, async () => {
    const before = known;
    const now = describeRegistration(context.eventDatabase);
    known = now.catch(() => undefined);
    if ((await before) === (await now)) return;
    forgetSchedule(client, context);
    await refreshAllCachedEntries(sessionResolverDefinition, client, context);
    await showInclusionChange(client, context);
  });
  return start(client, context);
};
