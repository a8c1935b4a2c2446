import { createBatchLoader } from '../batchLoader';
import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { exprKeyInArray, selectDocuments } from '../queryBuilder';

/** Creates a function that reads the documents of a session, speaker or exhibitor, for all rows in one query. */
export function createEntityLoader<Document>(type: string, orderBy: string, entityField = 'entityId') {
  const read = createBatchLoader(async (database, entityIds) => {
    const filter = allOf(equals('type', type), exprKeyInArray(entityField, entityIds));
    const documents = await database.query<Document & Record<string, unknown>>(
      selectDocuments(filter).orderBy(orderBy).build(),
    );
    const byEntity = new Map(entityIds.map((id): [string, Document[]] => [id, []]));
    for (const document of documents) byEntity.get(String(document[entityField]))?.push(document);
    return byEntity;
  });
  return async (database: EventDatabase, entityId: string): Promise<Document[]> =>
    (await read(database, entityId)) ?? [];
}
