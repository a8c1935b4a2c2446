import { getCustomObjectTexts } from '@/database/content/translatedContent';
import { overrideHomeSchedulerSettings } from '@/localization/translationsOverrides/customObjectOverrides';
import { getFieldEvictionMonitor } from '../../cache/cacheMonitors';
import { HOME_SCHEDULER_CONFIG_FRAGMENT, HOME_SCHEDULER_CONFIG_QUERY } from '../../operations/eventSettings';
import { getModel, syncGatewayFields } from '../../resolverFramework/models';
import type { ResolverModule } from '../../resolverFramework/resolverContext';
import { createResolverDefinition } from '../../resolverFramework/resolverDefinition';

/** A period in which a card is shown on the home page. */
interface CardRange {
  start?: string | null;
  end?: string | null;
}

/** A link, a video, or a gallery of either. */
export interface HomeCard {
  id: string;
  name?: string;
  linkText?: string;
  url?: string;
  cardType?: string;
  type?: string;
  targetType?: string;
  targetName?: string;
  exhibitorId?: string;
  parentId?: string;
  thumbnail?: string;
  thumbnailOptimized?: string;
  displayOnHome?: boolean;
  range?: CardRange[];
  associatedLinks?: string[];
  associatedVideos?: string[];
}

interface SchedulerData {
  links?: Record<string, HomeCard>;
  linkGalleries?: Record<string, HomeCard>;
  videos?: Record<string, HomeCard>;
  videoGalleries?: Record<string, HomeCard>;
  /** The app's own sections, such as the featured speakers. The same object contains flags that hide sections. */
  systemCards?: Record<string, { id: string; cardType?: string; range?: CardRange[] } | boolean>;
  cardsOrder?: string[];
  quickLinksSettings?: { id: string; icon?: string; name?: string }[];
}

export interface SchedulerSettings {
  scheduledCards?: SchedulerData;
  unscheduledCards?: SchedulerData;
}

declare module '@/services/gql' {
  interface LocalScalars {
    SchedulerSettings: SchedulerSettings;
  }
}

/** The cards of the event's home page, with their order and times. */
const homeSchedulerConfigResolverDefinition = createResolverDefinition({
  gqlType: 'HomeSchedulerConfig',
  cbType: 'HomeSchedulerConfig',
  fragment: HOME_SCHEDULER_CONFIG_FRAGMENT,
  query: HOME_SCHEDULER_CONFIG_QUERY,
  queryDataLocators: ['event', 'homeSchedulerConfig'],
  subscriptionType: 'query',
  getEventIdAndIdFromResolverArgs: ({ id }: { id: string }, { locale }: { locale?: string }) => ({
    eventId: id,
    id,
    locale,
  }),
  loadFromRemote: async (eventId, _id, { eventDatabase }, locale) => {
    const config = await eventDatabase.getDocument<{ id: string; settings?: SchedulerSettings }>(
      'HomeSchedulerConfig',
    );
    if (!config?.settings) return config;
    const translations = await getCustomObjectTexts(eventDatabase, locale);
    return { ...config, settings: overrideHomeSchedulerSettings(config.settings, translations, eventId) };
  },
  getDataFromRemoteResponse: (config) =>
    getModel(config, { settings: {} }, 'HomeSchedulerConfig', syncGatewayFields),
});

const homeSchedulerConfigCacheMonitor = getFieldEvictionMonitor(
  { Event: ['homeSchedulerConfig'] },
  'HomeSchedulerConfig',
  'PlexaCustomObjects',
  'SelectedLocale',
);

export const homeSchedulerConfigResolvers: ResolverModule = {
  Event: { homeSchedulerConfig: homeSchedulerConfigResolverDefinition.resolver },
  settingsMonitors: [homeSchedulerConfigCacheMonitor],
};
