import { Logger } from '@/services/logging/logger';
import { allOf, equals } from '../conditions';
import type { AttachmentDocument } from '../content/attachmentQueries';
import type { EventDatabase } from '../eventDatabase';
import { speakerListFtsIndex } from '../indexes';
import { logAndRethrow } from '../logAndRethrow';
import { type Cursor, getNullablePaginatedFilterQuery } from '../paging/pagination';
import { exprKeyInArray, queryBuilder, selectDocuments } from '../queryBuilder';

const { fullTextSearch } = queryBuilder;

const logger = new Logger('SpeakerQueries');

export const BY_NAME = ['firstName', 'lastName'];

export type SpeakerDocument = {
  id: string;
  eventId?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  company?: string | null;
  title?: string | null;
  designation?: string | null;
  prefix?: string | null;
  biography?: string | null;
  profileImage?: string | null;
  facebookProfile?: string | null;
  twitterProfile?: string | null;
  linkedInProfile?: string | null;
  relatedWebsites?: { name?: string | null; url?: string | null }[] | null;
  isFeaturedSpeaker?: boolean | null;
  order?: number | null;
  attachmentCount?: number | null;
  documents?: AttachmentDocument[] | null;
};

/** Returns a page of speakers. `cursor` determines where the page starts, while `offset` is only logged. */
export const getSpeakers = (
  database: EventDatabase,
  sortBy = BY_NAME,
  offset = 0,
  limit = 300,
  featuredOnly = false,
  searchTerm?: string | null,
  cursor?: Cursor | null,
): Promise<{ data: SpeakerDocument[]; hasNextPage: boolean }> =>
  logAndRethrow(
    getNullablePaginatedFilterQuery({
      cursor,
      sortFields: [...sortBy, 'id'],
      queryFunction: (query) => database.query<SpeakerDocument>(query),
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
): Promise<SpeakerDocument[]> =>
  logAndRethrow(
    database.query<SpeakerDocument>(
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
