import {
  overrideExhibitorCustomQuestionFieldsTranslation,
  overrideExhibitorSponsorshipLevelsTranslation,
} from '@/database/content/translatedContent';
import {
  getExhibitorCustomFieldByIdQuery,
  getExhibitorCustomFieldsQuery,
} from '@/database/exhibitors/exhibitorQueries';
import { getSponsorshipLevels } from '@/database/exhibitors/sponsorshipLevelQueries';
import { createEmptyPage, createPage } from '@/database/paging/pagination';
import { logFailure } from '@/database/queryFailures';
import type { StoredDocument } from '@/platform/documents/types';
import { Logger } from '@/services/logging/logger';
import { getExhibitorCustomFields, getSponsorshipLevel } from '../../answering/models';
import type { Resolver, ResolverContext, ResolverModule } from '../../answering/resolverContext';
import { getFieldCacheMonitor } from '../../cache/cacheMonitors';

interface PageArgs {
  limit?: number | null;
  /** The number of rows before the page. */
  cursor?: string | number | null;
  locale?: string | null;
}

type ToAnswers = (
  rows: StoredDocument[],
  context: ResolverContext,
  locale?: string | null,
) => Promise<object[]>;

interface CountedList {
  type: string;
  dataProperty: string;
  read: typeof getSponsorshipLevels;
  toAnswers: ToAnswers;
  logger: Logger;
  nameInLog: string;
}

function createPageResolver(list: CountedList): Resolver<{ id: string }, PageArgs> {
  const { read, toAnswers, logger, nameInLog, ...page } = list;
  const load = async (args: PageArgs, context: ResolverContext) => {
    const cursor = Number(args.cursor) || 0;
    const limit = args.limit ?? undefined;
    const { data: rows, hasNextPage } = await read({ database: context.eventDatabase, limit, cursor });
    if (rows.length === 0) return createEmptyPage(page);
    const data = await toAnswers(rows, context, args.locale);
    const nextCursor = String(cursor + rows.length);
    return createPage({ ...page, data, currentCursor: cursor, nextCursor, hasNextPage, args });
  };
  return (event, args, context) =>
    logFailure(load(args, context), logger, `error resolver ${nameInLog} for event ${event.id}`);
}

const toLevels: ToAnswers = async (...call) =>
  (await overrideExhibitorSponsorshipLevelsTranslation(...call)).map(getSponsorshipLevel);

const toQuestions: ToAnswers = async (...call) =>
  (await overrideExhibitorCustomQuestionFieldsTranslation(...call)).map(getExhibitorCustomFields);

const sponsorshipLevelsResolver = createPageResolver({
  type: 'SponsorshipLevels',
  dataProperty: 'sponsorshipLevels',
  read: getSponsorshipLevels,
  toAnswers: toLevels,
  logger: new Logger('gqlSponsorshipLevelResolver'),
  nameInLog: 'sponsorshipLevels',
});

const exhibitorCustomFieldsResolver = createPageResolver({
  type: 'CustomFields',
  dataProperty: 'paginatedData',
  read: getExhibitorCustomFieldsQuery,
  toAnswers: toQuestions,
  logger: new Logger('gqlExhibitorCustomFieldsResolver'),
  nameInLog: 'exhibitorCustomFields',
});

const customFieldByIdResolver = async (
  _event: object,
  { customFieldId, locale }: { customFieldId: string; locale?: string | null },
  context: ResolverContext,
) =>
  toQuestions(await getExhibitorCustomFieldByIdQuery(context.eventDatabase, customFieldId), context, locale);

/** What visitors can filter the exhibitors by. */
export const exhibitorFilterResolvers: ResolverModule = {
  Event: {
    sponsorshipLevelsPaginated: sponsorshipLevelsResolver,
    exhibitorCustomFieldsPaginated: exhibitorCustomFieldsResolver,
    exhibitorCustomFieldsById: customFieldByIdResolver,
  },
  monitors: [
    getFieldCacheMonitor(
      { Event: ['sponsorshipLevelsPaginated'] },
      'SponsorshipLevel',
      'ExhibitorSponsorshipLevelTranslation',
      'SelectedLocale',
    ),
    getFieldCacheMonitor(
      { Event: ['exhibitorCustomFieldsPaginated', 'exhibitorCustomFieldsById'] },
      'ExhibitorQuestion',
      'ExhibitorCustomQuestionFieldTranslation',
      'SelectedLocale',
    ),
  ],
};
