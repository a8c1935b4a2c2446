import { overrideDiscussionsTranslation } from '@/database/content/translatedContent';
import type { ResultOf } from '@/services/gql';
import { getFieldEvictionMonitor } from '../../cache/cacheMonitors';
import { DISCUSSION_FRAGMENT, DISCUSSION_QUERY } from '../../operations/featuredDiscussion';
import { getModel, syncGatewayFields } from '../../resolverFramework/models';
import type { ResolverModule } from '../../resolverFramework/resolverContext';
import { createResolverDefinition } from '../../resolverFramework/resolverDefinition';
import { toRootFieldResolver } from '../injectContext';

type DiscussionDocument = Partial<ResultOf<typeof DISCUSSION_FRAGMENT>>;

const DEFAULTS = {
  id: '',
  title: null,
  description: null,
  status: 'OVER',
  textStatus: 'OVER',
  textCustomTimeFrameEnabled: false,
  textStartDate: null,
  textEndDate: null,
  discussionType: 'VIDEO_AND_TEXT',
  isFeatured: false,
  participationHistoryCount: 0,
};

/** The discussion that is featured on the event's home page. */
export const featuredDiscussionResolverDefinition = createResolverDefinition({
  gqlType: 'FeaturedDiscussion',
  cbType: 'FeaturedDiscussion',
  fragment: DISCUSSION_FRAGMENT,
  query: DISCUSSION_QUERY,
  queryDataLocators: ['event', 'featuredDiscussion'],
  subscriptionType: 'documentChanges',
  getEventIdAndIdFromResolverArgs: ({ id }: { id: string }, { locale }: { locale?: string }) => ({
    eventId: id,
    id,
    locale,
  }),
  loadFromRemote: async (_eventId, _id, context, locale) => {
    const discussion = await context.eventDatabase.getDocument<DiscussionDocument>('FeaturedDiscussion');
    return discussion && overrideDiscussionsTranslation(discussion, context, locale);
  },
  getDataFromRemoteResponse: (discussion) =>
    getModel(discussion, DEFAULTS, 'FeaturedDiscussion', syncGatewayFields),
});

const { resolver: featuredDiscussionResolver } = featuredDiscussionResolverDefinition;

export const featuredDiscussionResolvers: ResolverModule = {
  Query: { featuredDiscussion: toRootFieldResolver(featuredDiscussionResolver) },
  Event: { featuredDiscussion: featuredDiscussionResolver },
  monitors: [
    // Evicts the field instead of refreshing an entry. The discussion is stored under the event's id, but cached under
    // its own id, which changes when another discussion is featured.
    getFieldEvictionMonitor(
      { Query: ['featuredDiscussion'], Event: ['featuredDiscussion'] },
      'FeaturedDiscussion',
      'PlexaCustomObjects',
      'SelectedLocale',
    ),
  ],
};
