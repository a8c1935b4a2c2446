import { createBatchLoader } from '@/database/batchLoader';
import { overrideExhibitorCategoriesTranslation } from '@/database/content/translatedContent';
import {
  type AssignedCategory,
  type ExhibitorStaffDocument,
  getExhibitorCategoriesByExhibitorId,
  getExhibitorStaffRawByExhibitorId,
} from '@/database/exhibitors/exhibitorQueries';
import { logAndRethrow } from '@/database/logAndRethrow';
import { getSponsoredSessionsByExhibitor } from '@/database/sessions/sessionQueries';
import { Logger } from '@/services/logging/logger';
import { getFieldEvictionMonitor } from '../../cache/cacheMonitors';
import type { Resolver, ResolverModule } from '../../resolverFramework/resolverContext';
import { getFilterDataAndRegistrationPathForUser } from '../sessions/attendeeSessionFilters';
import { getAvailableSessions } from '../sessions/session';

declare module '@/services/gql' {
  interface LocalScalars {
    ExhibitorStaff: ExhibitorStaffDocument;
    AssignedExhibitorCategory: AssignedCategory;
  }
}

type FieldResolver = Resolver<{ id: string }, { locale?: string | null }>;

const logger = new Logger('gqlExhibitorResolver');

const loadSponsoredSessions = createBatchLoader(async (database, exhibitorIds) => {
  const filters = await getFilterDataAndRegistrationPathForUser(database);
  return getSponsoredSessionsByExhibitor(database, exhibitorIds, 10_000, filters);
});

const exhibitorSessionsResolver: FieldResolver = async ({ id }, { locale }, context) =>
  getAvailableSessions(context, (await loadSponsoredSessions(context.eventDatabase, id)) ?? [], locale);

const staffResolver: FieldResolver = ({ id }, _args, { eventDatabase }) =>
  logAndRethrow(
    getExhibitorStaffRawByExhibitorId(eventDatabase, id),
    logger,
    `staffRaw query failed: Error retrieving exhibitor staff mapping for exhibitorId ${id}`,
  );

const categoriesResolver: FieldResolver = ({ id }, { locale }, context) =>
  logAndRethrow(
    getExhibitorCategoriesByExhibitorId(context.eventDatabase, id).then((categories) =>
      categories.length > 0 ? overrideExhibitorCategoriesTranslation(categories, context, locale) : [],
    ),
    logger,
    `Categories query failed: Error retrieving exhibitor category mapping for exhibitorId ${id}`,
  );

export const exhibitorFieldResolvers: ResolverModule = {
  Exhibitor: { sessions: exhibitorSessionsResolver, staffRaw: staffResolver, categories: categoriesResolver },
  monitors: [
    getFieldEvictionMonitor({ Exhibitor: ['sessions'] }, 'SponsoredSession', 'Session'),
    getFieldEvictionMonitor({ Exhibitor: ['staffRaw'] }, 'ExhibitorStaff'),
    getFieldEvictionMonitor(
      { Exhibitor: ['categories'] },
      'ExhibitorCategory',
      'ExhibitorCategoryTranslation',
    ),
  ],
};
