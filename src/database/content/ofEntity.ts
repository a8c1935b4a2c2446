import { batchReads } from '../batchReads';
import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { exprKeyInArray, selectDocuments } from '../queryBuilder';

/** Reads the documents that belong to a session, speaker or exhibitor: for all rows of a list at once. */
export function readerOfEntity<Document>(type: string, orderBy: string) {
  const read = batchReads(async (database, entityIds) => {
    const filter = allOf(equals('type', type), exprKeyInArray('entityId', entityIds));
    const documents = await database.query<Document & { entityId: string }>(
      selectDocuments(filter).orderBy(orderBy).build(),
    );
    const byEntity = new Map(entityIds.map((id): [string, Document[]] => [id, []]));
    for (const document of documents) byEntity.get(document.entityId)?.push(document);
    return byEntity;
  });
  return async (database: EventDatabase, entityId: string): Promise<Document[]> =>
    (await read(database, entityId)) ?? [];
}
