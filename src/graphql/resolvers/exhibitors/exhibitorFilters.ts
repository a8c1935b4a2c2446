import {
  overrideExhibitorCustomQuestionFieldsTranslation,
  overrideExhibitorSponsorshipLevelsTranslation,
} from '@/database/content/translatedContent';
import {
  getExhibitorCustomFieldByIdQuery,
  getExhibitorCustomFieldsQuery,
} from '@/database/exhibitors/exhibitorQueries';
import { getSponsorshipLevels } from '@/database/exhibitors/sponsorshipLevelQueries';
import { logAndRethrow } from '@/database/logAndRethrow';
import { createEmptyPage, createPage } from '@/database/paging/pagination';
import type { StoredDocument } from '@/platform/documentDatabase/types';
import { Logger } from '@/services/logging/logger';
import { getFieldEvictionMonitor } from '../../cache/cacheMonitors';
import { getExhibitorCustomFields, getSponsorshipLevel } from '../../resolverFramework/models';
import type { Resolver, ResolverContext, ResolverModule } from '../../resolverFramework/resolverContext';

interface PageArgs {
  limit?: number | null;
  /** The number of rows before the page. */
  cursor?: string | number | null;
  locale?: string | null;
}

type ToModels = (
  rows: StoredDocument[],
  context: ResolverContext,
  locale?: string | null,
) => Promise<object[]>;

interface CountedList {
  type: string;
  dataProperty: string;
  read: typeof getSponsorshipLevels;
  toModels: ToModels;
  logger: Logger;
  nameInLog: string;
}

function createPageResolver(list: CountedList): Resolver<{ id: string }, PageArgs> {
  const { read, toModels, logger, nameInLog, ...page } = list;
  const load = async (args: PageArgs, context: ResolverContext) => {
    const cursor = Number(args.cursor) || 0;
    const limit = args.limit ?? undefined;
    const { data: rows, hasNextPage } = await read({ database: context.eventDatabase, limit, cursor });
    if (rows.length === 0) return createEmptyPage(page);
    const data = await toModels(rows, context, args.locale);
    const nextCursor = String(cursor + rows.length);
    return createPage({ ...page, data, currentCursor: cursor, nextCursor, hasNextPage, args });
  };
  return (event, args, context) =>
    logAndRethrow(load(args, context), logger, `error resolver ${nameInLog} for event ${event.id}`);
}

const toLevels: ToModels = async (...call) =>
  (await overrideExhibitorSponsorshipLevelsTranslation(...call)).map(getSponsorshipLevel);

const toQuestions: ToModels = async (...call) =>
  (await overrideExhibitorCustomQuestionFieldsTranslation(...call)).map(getExhibitorCustomFields);

const sponsorshipLevelsResolver = createPageResolver({
  type: 'SponsorshipLevels',
  dataProperty: 'sponsorshipLevels',
  read: getSponsorshipLevels,
  toModels: toLevels,
  logger: new Logger('gqlSponsorshipLevelResolver'),
  nameInLog: 'sponsorshipLevels',
});

const exhibitorCustomFieldsResolver = createPageResolver({
  type: 'CustomFields',
  dataProperty: 'paginatedData',
  read: getExhibitorCustomFieldsQuery,
  toModels: toQuestions,
  logger: new Logger('gqlExhibitorCustomFieldsResolver'),
  nameInLog: 'exhibitorCustomFields',
});

const customFieldByIdResolver = async (
  _event: object,
  { customFieldId, locale }: { customFieldId: string; locale?: string | null },
  context: ResolverContext,
) =>
  toQuestions(await getExhibitorCustomFieldByIdQuery(context.eventDatabase, customFieldId), context, locale);

/** Resolves the values by which users can filter exhibitors. */
export const exhibitorFilterResolvers: ResolverModule = {
  Event: {
    sponsorshipLevelsPaginated: sponsorshipLevelsResolver,
    exhibitorCustomFieldsPaginated: exhibitorCustomFieldsResolver,
    exhibitorCustomFieldsById: customFieldByIdResolver,
  },
  monitors: [
    getFieldEvictionMonitor(
      { Event: ['sponsorshipLevelsPaginated'] },
      'SponsorshipLevel',
      'ExhibitorSponsorshipLevelTranslation',
      'SelectedLocale',
    ),
    getFieldEvictionMonitor(
      { Event: ['exhibitorCustomFieldsPaginated', 'exhibitorCustomFieldsById'] },
      'ExhibitorQuestion',
      'ExhibitorCustomQuestionFieldTranslation',
      'SelectedLocale',
    ),
  ],
};
