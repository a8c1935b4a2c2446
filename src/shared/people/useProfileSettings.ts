import { useMemo } from 'react';
import { useQuery } from '@/graphql/client';
import { EVENT_PROFILE_SETTINGS_QUERY } from '@/graphql/operations/eventSettings';
import { toLoadable } from '@/services/loadable';
import { useEventId } from '../event/useEventId';

/** Returns the entries by name. Of several with the same name, the last one counts. */
const byName = <Named extends { name: string }>(list: readonly Named[]): Partial<Record<string, Named>> =>
  Object.fromEntries(list.map((entry) => [entry.name, entry]));

/** Returns the organiser's settings for profiles: their fields by group, and the design of the profile card. */
export function useProfileSettings() {
  const query = useQuery(EVENT_PROFILE_SETTINGS_QUERY, {
    variables: { eventId: useEventId() },
    fetchPolicy: 'cache-and-network',
  });
  const record = query.data?.event?.eventProfileSettings;
  const formatted = useMemo(() => {
    const settings = record?.eventProfileSettings;
    const groups = settings?.fieldGroupSettings?.profileFieldGroupsList;
    return {
      eventProfileSettings: record ?? {},
      formattedProfileSettings:
        groups && byName(groups.map((group) => ({ ...group, fields: byName(group.fields ?? []) }))),
      formattedProfileDesignSettings: settings?.profileCardSettings?.profileCardDesignSettingsList?.[0],
    };
  }, [record]);
  return { ...formatted, state: toLoadable(query, () => null) };
}
