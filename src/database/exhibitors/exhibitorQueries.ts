import type { Expression, QueryBuilder } from '@/platform/documentDatabase';
import type { StoredDocument } from '@/platform/documentDatabase/types';
import { filterStrings } from '@/services/lists';
import { Logger } from '@/services/logging/logger';
import { createBatchLoader, createSharedLoader } from '../batchLoader';
import { allOf, compare, equals } from '../conditions';
import { createEntityLoader } from '../content/entityLoader';
import type { EventDatabase } from '../eventDatabase';
import { exhibitorListFtsIndex } from '../indexes';
import { logAndRethrow } from '../logAndRethrow';
import { readOffsetPage } from '../paging/offsetPage';
import { getNullablePaginatedFilterQuery, makeCursor, resolveCursorString } from '../paging/pagination';
import { exprKeyInArray, queryBuilder, selectDocuments } from '../queryBuilder';
import {
  type ExhibitorAnswerDocument,
  type ExhibitorCustomFields,
  filterExhibitorIdsWithCustomFields,
} from './exhibitorCustomFields';
import { getSponsorships } from './sponsorships';

const { buildQuery, expression, fullTextSearch, JOIN_TYPE } = queryBuilder;

const logger = new Logger('ExhibitorQueries');

/** An exhibitor with its sponsorship level. Fields that a document doesn't have are missing. */
export interface ExhibitorRow extends StoredDocument {
  id: string;
  name?: string | null;
  /** Location of the exhibitor's stand. */
  location?: string | null;
  eventSponsor?: boolean | null;
  featured?: boolean | null;
  profileId?: string | null;
  bannerImageId?: string | null;
  sponsorshipLevelId?: string | null;
  sponsorshipLevelName?: string | null;
  sponsorshipLevelRank?: number | null;
}

export interface ExhibitorFilters {
  sponsorOnlyExhibitor?: boolean | null;
  /** Ids of sponsorship levels. */
  sponsorshipLevels?: string[];
  hasVirtualBooth?: boolean;
  customFields?: ExhibitorCustomFields;
  exhibitorIds?: string[];
}

export interface ExhibitorCategoryDocument extends StoredDocument {
  id: string;
  name?: string | null;
  description?: string | null;
  displayType?: string | null;
  bannerImageId?: string | null;
  previewExhibitors?: string[] | null;
  assignedExhibitors?: string[] | null;
}

export type AssignedCategory = Pick<ExhibitorCategoryDocument, 'id' | 'name' | 'description'>;

/** Assigns an attendee to the staff of an exhibitor. */
export interface ExhibitorStaffDocument extends StoredDocument {
  id: string;
  exhibitorId: string;
  attendeeId?: string | null;
}

type ExhibitorPreview = Pick<ExhibitorRow, 'id' | 'name' | 'profileId'>;

const exhibitorFields = [
  'id',
  'name',
  'city',
  'country',
  'deleted',
  'description',
  'email',
  'eventId',
  'eventSponsor',
  'facebookUrl',
  'featured',
  'linkedInUrl',
  'location',
  'mobilePhone',
  'otherPhone',
  'profileId',
  'bannerImageId',
  'state',
  'streetAddress',
  'twitterUrl',
  'type',
  'updatedAt',
  'websiteUrl',
  'workPhone',
  'zip',
  'sponsorshipLevelId',
  'attachmentCount',
  'linkCount',
  'inboundLeadsEnabled',
  'instagramUrl',
  'address2',
  'virtualBoothUrl',
];

const RANK = 'SponsorshipLevel.rank';

const ROW_FIELDS = [
  ...exhibitorFields.map((field) => `Exhibitor.${field}`),
  'SponsorshipLevel.name AS sponsorshipLevelName',
  `${RANK} AS sponsorshipLevelRank`,
];

const isExhibitor = () => equals('Exhibitor.type', 'Exhibitor');

const joinLevel = (query: QueryBuilder): QueryBuilder =>
  query.join(
    'SponsorshipLevel',
    expression(
      '(SponsorshipLevel.id == Exhibitor.sponsorshipLevelId) AND ((Exhibitor.type == "Exhibitor") AND (SponsorshipLevel.type == "SponsorshipLevel"))',
    ),
    JOIN_TYPE.LEFT_OUTER,
  );

const exhibitorBaseQuery = (filter?: Expression): QueryBuilder =>
  joinLevel(buildQuery().select(ROW_FIELDS).from('Exhibitor')).where(allOf(isExhibitor(), filter));

function toSortField(key: string): string {
  if (key === 'sponsorshipLevelName') return 'SponsorshipLevel.name';
  return key === 'sponsorshipLevelRank' ? RANK : `Exhibitor.${key}`;
}

const isFound = (searchTerm?: string | null): Expression | undefined =>
  searchTerm ? fullTextSearch(`Exhibitor.${exhibitorListFtsIndex.name}`).matchesAll(searchTerm) : undefined;

const getExhibitorCustomFieldChoices = (
  database: EventDatabase,
  limit = 10_000,
): Promise<ExhibitorAnswerDocument[]> =>
  logAndRethrow(
    database.query<ExhibitorAnswerDocument>(
      selectDocuments(equals('type', 'ExhibitorAnswer')).limit(limit).build(),
    ),
    logger,
    'getExhibitorCustomFieldChoices: Error retrieving exhibitor custom field choices',
  );

export function getExhibitors(
  database: EventDatabase,
  searchTerm?: string | null,
  sortBy: string[] = [],
  offset = 0,
  limit = 10_000,
  filters: ExhibitorFilters = {},
  restrictTo: string[] = [],
): Promise<ExhibitorRow[]> {
  const find = async () => {
    const filter = await toCondition(database, searchTerm, filters, restrictTo);
    // An offset needs a fixed order, so exhibitors with the same sort values are sorted by id.
    const order = sortBy.length ? [...sortBy, 'id'] : [];
    const query = exhibitorBaseQuery(filter).orderBy(order.map(toSortField)).limit(limit).offset(offset);
    return database.query<ExhibitorRow>(query.build());
  };
  const { eventId } = database;
  const details = { eventId, searchTerm, sortBy, offset, limit };
  return logAndRethrow(find(), logger, 'getExhibitors: Error retrieving exhibitors for', details);
}

/** Returns the page of exhibitors after the cursor, sorted by `sortBy` and then by id. */
export async function getExhibitorPage(
  database: EventDatabase,
  { searchTerm, filters, restrictTo, sortBy, limit, cursor }: ExhibitorPageRequest,
) {
  const sortFields = [...sortBy, 'id'].map(toSortField);
  const { data, hasNextPage } = await getNullablePaginatedFilterQuery({
    cursor: cursor ? resolveCursorString(cursor) : null,
    sortFields,
    queryFunction: (query) => database.query<ExhibitorRow>(query),
    baseExpression: allOf(isExhibitor(), await toCondition(database, searchTerm, filters, restrictTo)),
    limit,
    selectFields: ROW_FIELDS,
    fromExpression: 'Exhibitor',
    joins: [joinLevel],
  });
  const rowKeys = Object.fromEntries([...sortBy, 'id'].map((key) => [toSortField(key), key]));
  return { data, hasNextPage, nextCursor: makeCursor(data, sortFields, rowKeys) };
}

interface ExhibitorPageRequest {
  searchTerm?: string | null;
  filters: ExhibitorFilters;
  restrictTo: string[];
  sortBy: string[];
  limit: number;
  cursor?: string | null;
}

async function toCondition(
  database: EventDatabase,
  searchTerm: string | null | undefined,
  filters: ExhibitorFilters,
  restrictTo: string[],
) {
  const { sponsorOnlyExhibitor, sponsorshipLevels = [], hasVirtualBooth, exhibitorIds = [] } = filters;
  const allowedIds = await findAllowedIds(database, filters.customFields ?? {}, restrictTo);
  return allOf(
    isFound(searchTerm),
    typeof sponsorOnlyExhibitor === 'boolean' &&
      equals('Exhibitor.sponsorOnlyExhibitor', sponsorOnlyExhibitor),
    exhibitorIds.length && exprKeyInArray('Exhibitor.id', exhibitorIds),
    sponsorshipLevels.length && exprKeyInArray('Exhibitor.sponsorshipLevelId', sponsorshipLevels),
    hasVirtualBooth && compare('Exhibitor.virtualBoothUrl', '!=', null),
    hasVirtualBooth && compare('Exhibitor.virtualBoothUrl', '!=', ''),
    allowedIds && exprKeyInArray('Exhibitor.id', allowedIds),
  );
}

/** Returns the ids to which `customFields` and `restrictTo` limit the list, or undefined if both are empty. */
async function findAllowedIds(
  database: EventDatabase,
  customFields: ExhibitorCustomFields,
  restrictTo: string[],
): Promise<string[] | undefined> {
  if (!Object.keys(customFields).length) return restrictTo.length ? restrictTo : undefined;
  const answers = await getExhibitorCustomFieldChoices(database);
  const ids = filterExhibitorIdsWithCustomFields(answers, customFields);
  return restrictTo.length ? ids.filter((id) => restrictTo.includes(id)) : ids;
}

const findExhibitor = createBatchLoader(async (database, ids) => {
  const query = exhibitorBaseQuery(exprKeyInArray('Exhibitor.id', ids)).build();
  const rows = await database.query<ExhibitorRow>(query);
  return new Map(rows.map((row) => [row.id, row]));
});

export async function getExhibitor(
  database: EventDatabase,
  exhibitorId: string,
): Promise<ExhibitorRow | undefined> {
  if (!exhibitorId) {
    logger.error('getExhibitor: Exhibitor id is required to retrieve exhibitor');
    throw new Error('Exhibitor id is required to retrieve exhibitor');
  }
  const details = { eventId: database.eventId, exhibitorId };
  const row = findExhibitor(database, exhibitorId);
  return logAndRethrow(row, logger, 'getExhibitor: Error retrieving exhibitor for', details);
}

export const getFeaturedExhibitors = (
  database: EventDatabase,
  offset = 0,
  limit = 10,
): Promise<ExhibitorRow[]> =>
  logAndRethrow(
    findByRank(database, equals('Exhibitor.featured', true), offset, limit),
    logger,
    'getFeaturedExhibitors: Error retrieving featured exhibitors for',
    { eventId: database.eventId, offset, limit },
  );

export const getSponsoredExhibitors = (
  database: EventDatabase,
  searchTerm?: string | null,
  limit = 10_000,
): Promise<ExhibitorRow[]> =>
  logAndRethrow(
    database.query<ExhibitorRow>(
      exhibitorBaseQuery(allOf(equals('Exhibitor.eventSponsor', true), isFound(searchTerm)))
        .orderBy([RANK, 'Exhibitor.name'])
        .limit(limit)
        .build(),
    ),
    logger,
    'getSponsoredExhibitors: Error retrieving exhibitor for',
    { eventId: database.eventId, limit },
  );

export const getExhibitorStaffRawByExhibitorId = createEntityLoader<ExhibitorStaffDocument>(
  'ExhibitorStaff',
  'id',
  'exhibitorId',
);

const findSponsors = createBatchLoader(async (database, sessionIds) => {
  const sponsorships = await getSponsorships(database, exprKeyInArray('sessionId', sessionIds));
  const ids = [...new Set(sponsorships.flatMap(({ exhibitorIds }) => exhibitorIds))];
  const sponsors = ids.length
    ? await findByRank(database, exprKeyInArray('Exhibitor.id', ids), 0, ids.length)
    : [];
  return new Map(
    sponsorships.map(({ sessionId, exhibitorIds }) => [
      sessionId,
      sponsors.filter(({ id }) => exhibitorIds.includes(id)),
    ]),
  );
});

export const getSponsoringExhibitorsForSession = async (
  database: EventDatabase,
  sessionId: string,
  offset = 0,
  limit = 200,
): Promise<ExhibitorRow[]> => ((await findSponsors(database, sessionId)) ?? []).slice(offset, offset + limit);

/** Returns exhibitors with a sponsorship level, sorted by rank, then the others, sponsors of the event first. */
async function findByRank(
  database: EventDatabase,
  filter: Expression,
  offset: number,
  limit: number,
): Promise<ExhibitorRow[]> {
  const end = offset + limit;
  const ranked = exhibitorBaseQuery(filter.and(compare(RANK, '!=', null)))
    .orderBy([RANK, 'Exhibitor.name'])
    .limit(end);
  const rows = await database.query<ExhibitorRow>(ranked.build());
  const others = exhibitorBaseQuery(filter.and(equals(RANK, null)))
    .orderBy('Exhibitor.eventSponsor', 'DESC')
    .orderBy('Exhibitor.name')
    .limit(end - rows.length);
  return [...rows, ...(await database.query<ExhibitorRow>(others.build()))].slice(offset);
}

const isFilterQuestion = allOf(equals('type', 'ExhibitorQuestion'), equals('filterEnabled', true));

/** Returns the questions by whose answers users can filter exhibitors. */
export const getExhibitorCustomFieldsQuery = ({
  database,
  limit = 100,
  cursor = 0,
  sortBy = ['ecfIndex'],
}: {
  database: EventDatabase;
  limit?: number;
  cursor?: number | string | null;
  sortBy?: string[];
}): Promise<{ data: StoredDocument[]; hasNextPage: boolean }> =>
  logAndRethrow(
    readOffsetPage(database, selectDocuments(isFilterQuestion).orderBy(sortBy), cursor, limit),
    logger,
    'getExhibitorCustomFields: Error retrieving exhibitor custom fields',
  );

export const getExhibitorCustomFieldByIdQuery = (
  database: EventDatabase,
  customFieldId: string,
): Promise<StoredDocument[]> =>
  logAndRethrow(
    database.query(selectDocuments(isFilterQuestion.and(equals('id', customFieldId))).build()),
    logger,
    `getExhibitorCustomFieldById: Error retrieving exhibitor custom field by Id ${customFieldId}`,
  );

const getAllCategories = createSharedLoader((database, type) =>
  database.getDocuments<ExhibitorCategoryDocument>(type),
);

export const getExhibitorCategoriesByExhibitorId = async (
  database: EventDatabase,
  exhibitorId: string,
  limit = 50,
): Promise<AssignedCategory[]> =>
  (await getAllCategories(database, 'ExhibitorCategory'))
    .filter(
      ({ assignedExhibitors }) =>
        Array.isArray(assignedExhibitors) && assignedExhibitors.includes(exhibitorId),
    )
    .slice(0, limit)
    .map(({ id, name = null, description = null }) => ({ id, name, description }));

export const getExhibitorCategories = (
  database: EventDatabase,
  categoryId?: string | null,
  limit = 50,
): Promise<(ExhibitorCategoryDocument & { previewExhibitorsDetails: ExhibitorPreview[] })[]> => {
  const find = async () => {
    const filter = allOf(equals('type', 'ExhibitorCategory'), categoryId && equals('id', categoryId));
    const query = selectDocuments(filter).orderBy('displayOrder').limit(limit).build();
    const categories = await database.query<ExhibitorCategoryDocument>(query);
    const previews = await findPreviews(database, categories);
    return categories.map((category) => ({
      ...category,
      previewExhibitorsDetails: filterStrings(category.previewExhibitors).flatMap(
        (id) => previews.get(id) ?? [],
      ),
    }));
  };
  return logAndRethrow(find(), logger, 'getExhibitorCategories: Error retrieving ExhibitorCategories');
};

async function findPreviews(
  database: EventDatabase,
  categories: ExhibitorCategoryDocument[],
): Promise<Map<string, ExhibitorPreview>> {
  const ids = categories.flatMap(({ previewExhibitors }) => filterStrings(previewExhibitors));
  const isPreviewed = allOf(equals('type', 'Exhibitor'), exprKeyInArray('id', ids));
  const query = buildQuery().select(['name', 'profileId', 'id']).where(isPreviewed).build();
  const previews = await database.query<ExhibitorPreview>(query);
  return new Map(previews.map((preview) => [preview.id, preview]));
}
