import { getWeblinksByEntityId } from '@/database/content/weblinkQueries';
import { logAndRethrow } from '@/database/logAndRethrow';
import { Logger } from '@/services/logging/logger';
import { getFieldEvictionMonitor } from '../../cache/cacheMonitors';
import { getModel, syncGatewayFields } from '../../resolverFramework/models';
import type { ResolverContext, ResolverModule } from '../../resolverFramework/resolverContext';

const logger = new Logger('gqlWeblinksResolver');

const DEFAULTS = { id: null, createdDate: null, lastModifiedDate: null };

function weblinksResolver({ id }: { id?: string }, _args: object, { eventDatabase }: ResolverContext) {
  const load = async () => {
    if (!id) throw new Error('Could not load weblinks, no entity specified');
    const links = await getWeblinksByEntityId(eventDatabase, id);
    return links.map((link) => getModel(link, DEFAULTS, 'Weblink', syncGatewayFields));
  };
  return logAndRethrow(load(), logger, 'Error in weblinksResolver');
}

export const weblinkResolvers: ResolverModule = {
  Exhibitor: { links: weblinksResolver },
  monitors: [getFieldEvictionMonitor({ Exhibitor: ['links'] }, 'Weblink')],
};
