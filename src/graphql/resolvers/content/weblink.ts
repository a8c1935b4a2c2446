import { getWeblinksByEntityId } from '@/database/content/weblinkQueries';
import { logFailure } from '@/database/queryFailures';
import { Logger } from '@/services/logging/logger';
import { getModel, syncGatewayFields } from '../../answering/models';
import type { ResolverContext, ResolverModule } from '../../answering/resolverContext';
import { getFieldCacheMonitor } from '../../cache/cacheMonitors';

const logger = new Logger('gqlWeblinksResolver');

const DEFAULTS = { id: null, createdDate: null, lastModifiedDate: null };

function weblinksResolver({ id }: { id?: string }, _args: object, { eventDatabase }: ResolverContext) {
  const load = async () => {
    if (!id) throw new Error('Could not load weblinks, no entity specified');
    const links = await getWeblinksByEntityId(eventDatabase, id);
    return links.map((link) => getModel(link, DEFAULTS, 'Weblink', syncGatewayFields));
  };
  return logFailure(load(), logger, 'Error in weblinksResolver');
}

export const weblinkResolvers: ResolverModule = {
  Exhibitor: { links: weblinksResolver },
  monitors: [getFieldCacheMonitor({ Exhibitor: ['links'] }, 'Weblink')],
};
