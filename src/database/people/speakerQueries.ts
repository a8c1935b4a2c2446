import type { StoredDocument } from '@/platform/documents/types';
import { Logger } from '@/services/logging/logger';
import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { speakerListFtsIndex } from '../indexes';
import { type Cursor, getNullablePaginatedFilterQuery } from '../paging/pagination';
import { exprKeyInArray, queryBuilder, selectDocuments } from '../queryBuilder';
import { logFailure } from '../queryFailures';

const { fullTextSearch } = queryBuilder;

const logger = new Logger('SpeakerQueries');

const BY_NAME = ['firstName', 'lastName'];

/** A page of speakers. The offset only tells in the log how far the list had come. */
export const getSpeakers = (
  database: EventDatabase,
  sortBy = BY_NAME,
  offset = 0,
  limit = 300,
  featuredOnly = false,
  searchTerm?: string | null,
  cursor?: Cursor | null,
): Promise<{ data: StoredDocument[]; hasNextPage: boolean }> =>
  logFailure(
    getNullablePaginatedFilterQuery({
      cursor,
      sortFields: [...sortBy, 'id'],
      numberTypeSortFields: ['order'],
      queryFunction: (query) => database.query(query),
      baseExpression: allOf(
        equals('type', 'Speaker'),
        featuredOnly && equals('isFeaturedSpeaker', true),
        searchTerm && fullTextSearch(speakerListFtsIndex.name).matchesAll(searchTerm),
      ),
      limit,
      selectFields: '*',
    }),
    logger,
    'getSpeakers: Error retrieving speakers for',
    { eventId: database.eventId, sortBy, offset, limit },
  );

export const getSpeakersById = (
  database: EventDatabase,
  ids: string[],
  sortBy: string | string[] = BY_NAME,
  offset = 0,
  limit = 10_000,
): Promise<StoredDocument[]> =>
  logFailure(
    database.query(
      selectDocuments(allOf(equals('type', 'Speaker'), exprKeyInArray('id', ids)))
        .orderBy(sortBy)
        .limit(limit)
        .offset(offset)
        .build(),
    ),
    logger,
    'getSpeakersById: Error retrieving speakers for',
    { eventId: database.eventId, ids, sortBy, offset, limit },
  );
