import type { StoredDocument } from '@/platform/documentDatabase/types';
import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { exprKeyInArray, selectDocuments } from '../queryBuilder';

/** Returns the event's announcements, the latest first. Without `channels`, includes those of all channels. */
export const getAnnouncementsForEvent = ({
  database,
  channels,
  notificationIds = [],
}: {
  database: EventDatabase;
  channels: string[];
  notificationIds?: string[];
}): Promise<StoredDocument[]> => {
  const filter = allOf(
    equals('type', 'Announcement'),
    notificationIds.length && exprKeyInArray('id', notificationIds),
    channels.length && exprKeyInArray('channelName', channels),
  );
  return database.query(selectDocuments(filter).orderBy('publishedAt', 'DESC').build());
};
