import type { ResultOf } from '@/services/gql';
import { localGql } from '@/services/gql';
import { isAppInLivePreview } from '@/services/settings/configuration';
import { getCacheMonitor } from '../../cache/cacheMonitors';
import { getModel } from '../../resolverFramework/models';
import type { ResolverModule } from '../../resolverFramework/resolverContext';
import { createResolverDefinition } from '../../resolverFramework/resolverDefinition';

const THEME_FRAGMENT = localGql(`
  fragment ThemeFields on EventTheme {
    id __typename defaultStyles settings styles theme themeTemplate
  }
`);

const THEME_QUERY = localGql(
  `
  query getTheme($eventId: ID!) {
    event(eventId: $eventId) @client {
      theme @client {
        ...ThemeFields
      }
    }
  }
`,
  [THEME_FRAGMENT],
);

type ThemeDocument = Partial<ResultOf<typeof THEME_FRAGMENT>> & { id: string; eventId?: string };

/** The event's theme, which is part of its app configuration. */
export const themeResolverDefinition = createResolverDefinition({
  gqlType: 'EventTheme',
  cbType: 'EventAppConfig',
  fragment: THEME_FRAGMENT,
  query: THEME_QUERY,
  subscriptionType: 'documentChanges',
  optimizeWithCache: true,
  getEventIdAndIdFromResolverArgs: ({ id }) => ({ eventId: id, id }),
  loadFromRemote: async (eventId, _id, { eventDatabase }): Promise<ThemeDocument | undefined> => {
    if (isAppInLivePreview()) {
      const preview = await eventDatabase.getDocument('PreviewAppConfiguration', eventId);
      return { id: eventId, eventId, ...preview };
    }
    return (
      (await eventDatabase.getDocument<ThemeDocument>('EventAppConfig', eventId)) ??
      eventDatabase.getDocument<ThemeDocument>('EventPreviewConfig', eventId)
    );
  },
  getDataFromRemoteResponse: ({ id, eventId, settings = {}, styles, theme, themeTemplate }) =>
    getModel(
      { id, eventId, settings, styles, theme, themeTemplate },
      { defaultStyles: null, styles: null, theme: null, themeTemplate: null },
      'EventTheme',
    ),
});

export const themeResolvers: ResolverModule = {
  Event: { theme: themeResolverDefinition.resolver },
  monitors: [getCacheMonitor(themeResolverDefinition)],
};
