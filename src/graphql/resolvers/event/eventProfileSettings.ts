import { getFieldEvictionMonitor } from '../../cache/cacheMonitors';
import {
  EVENT_PROFILE_SETTINGS_FRAGMENT,
  EVENT_PROFILE_SETTINGS_QUERY,
} from '../../operations/eventSettings';
import { getModel, syncGatewayFields } from '../../resolverFramework/models';
import type { ResolverModule } from '../../resolverFramework/resolverContext';
import { createResolverDefinition } from '../../resolverFramework/resolverDefinition';

interface ProfileFieldGroupSettings {
  name: string;
  enabled: boolean;
  required: boolean;
  readOnly: boolean;
  forceReadOnly: boolean;
  sortOrder: number;
  fields: { name: string; valueRequired?: boolean | null }[];
}

interface ProfileSettings {
  fieldGroupSettings?: { profileFieldGroupsList?: ProfileFieldGroupSettings[] };
  profileCardSettings?: {
    profileCardDesignSettingsList?: { border: string; eventBranding: string; alignment: string }[];
  };
  lastModifiedDate?: string;
}

declare module '@/services/gql' {
  interface LocalScalars {
    EventProfileSettingsWrapper: ProfileSettings;
  }
}

/** The profile fields that attendees may edit, and the design of their profile card. */
const eventProfileSettingsResolverDefinition = createResolverDefinition({
  gqlType: 'EventProfileSettings',
  cbType: 'EventProfileSettings',
  fragment: EVENT_PROFILE_SETTINGS_FRAGMENT,
  query: EVENT_PROFILE_SETTINGS_QUERY,
  queryDataLocators: ['event', 'eventProfileSettings'],
  subscriptionType: 'query',
  getEventIdAndIdFromResolverArgs: ({ id }) => ({ eventId: id, id }),
  loadFromRemote: (_eventId, _id, { eventDatabase }) =>
    eventDatabase.getDocument<{ eventProfileSettings?: ProfileSettings }>('EventProfileSettings'),
  getDataFromRemoteResponse: (settings) =>
    getModel(settings, { eventProfileSettings: null }, 'EventProfileSettings', syncGatewayFields),
});

export const eventProfileSettingsResolvers: ResolverModule = {
  Event: { eventProfileSettings: eventProfileSettingsResolverDefinition.resolver },
  monitors: [getFieldEvictionMonitor({ Event: ['eventProfileSettings'] }, 'EventProfileSettings')],
};
