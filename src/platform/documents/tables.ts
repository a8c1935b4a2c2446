import { anyOf, type Connection, insertRows, type SqlValue } from './sqlite';
import { foldTexts, hasUsualLetters, sortKey } from './text';
import type { StoredDocument } from './types';
import { addWords, removeWords, type WordList } from './words';

/** What becomes of a document: without content it is removed. */
export interface DocumentChange {
  id: string;
  document?: StoredDocument;
  /** The gateway's name for the content. The app's own changes leave the last one in place. */
  revision?: string;
}

/** What a transaction has touched. Whoever watches the database is told by it. */
export interface ChangedDocuments {
  ids: string[];
  /** The keys of their types, before and after. */
  types: Set<string | null>;
}

interface RemovedDocument {
  number: number;
  id: string;
  type: string | null;
  revision: string | null;
}

const TABLES = [
  // `type` is the key of that field, `folded` has the folded texts for the keys of the others. `isUsual` tells
  // whether SQLite can find the words in the texts by itself.
  `CREATE TABLE IF NOT EXISTS documents (
    number INTEGER PRIMARY KEY,
    id TEXT NOT NULL UNIQUE,
    revision TEXT,
    type TEXT,
    folded TEXT,
    isUsual INTEGER NOT NULL,
    body TEXT NOT NULL
  )`,
  'CREATE TABLE IF NOT EXISTS settings (name TEXT PRIMARY KEY, value TEXT NOT NULL)',
  'CREATE TABLE IF NOT EXISTS positions (replicator TEXT PRIMARY KEY, position TEXT NOT NULL)',
];

export async function createTables(connection: Connection): Promise<void> {
  for (const table of TABLES) await connection.run(table);
}

export async function readRevisions(connection: Connection, ids: string[]): Promise<Map<string, string>> {
  const rows = await connection.run(
    `SELECT id, revision FROM documents WHERE revision IS NOT NULL AND id IN ${anyOf()}`,
    [JSON.stringify(ids)],
  );
  return new Map(rows.map(([id, revision]) => [String(id), String(revision)]));
}

// The functions below change several tables, so they run inside a transaction.

/** Of several changes to one document, the last one counts. */
export async function changeDocuments(
  connection: Connection,
  allChanges: DocumentChange[],
  wordLists: WordList[],
): Promise<ChangedDocuments> {
  const changes = [...new Map(allChanges.map((change) => [change.id, change])).values()];
  const ids = JSON.stringify(changes.map(({ id }) => id));
  const removed = await removeDocuments(connection, `id IN ${anyOf()}`, [ids], wordLists);
  const before = new Map(removed.map((document) => [document.id, document]));

  const [[last] = []] = await connection.run('SELECT max(number) FROM documents');
  let free = Number(last) + 1;
  const saved = changes.flatMap(({ id, document, revision = before.get(id)?.revision ?? null }) => {
    if (!document) return [];
    const type = typeof document.type === 'string' ? sortKey(document.type) : null;
    // A changed document keeps its place in lists that nobody sorts.
    return [{ number: before.get(id)?.number ?? free++, id, revision, type, document }];
  });
  const rows = saved.map(({ number, id, revision, type, document }): SqlValue[] => {
    const folded = foldTexts(document);
    const body = JSON.stringify(document);
    return [
      number,
      id,
      revision,
      type,
      folded && JSON.stringify(folded),
      Number(hasUsualLetters(body)),
      body,
    ];
  });
  await insertRows(connection, 'documents (number, id, revision, type, folded, isUsual, body)', rows);
  const numbers = JSON.stringify(saved.map(({ number }) => number));
  for (const list of wordLists) await addWords(connection, list, `number IN ${anyOf()}`, [numbers]);
  return {
    ids: [...new Set([...before.keys(), ...saved.map(({ id }) => id)])],
    types: new Set([...removed, ...saved].map(({ type }) => type)),
  };
}

/** Removes the documents that an SQL condition names. */
export async function purgeDocuments(
  connection: Connection,
  condition: string,
  values: SqlValue[],
  wordLists: WordList[],
): Promise<ChangedDocuments> {
  const removed = await removeDocuments(connection, condition, values, wordLists);
  return { ids: removed.map(({ id }) => id), types: new Set(removed.map(({ type }) => type)) };
}

async function removeDocuments(
  connection: Connection,
  condition: string,
  values: SqlValue[],
  wordLists: WordList[],
): Promise<RemovedDocument[]> {
  const rows = await connection.run(
    `DELETE FROM documents WHERE ${condition} RETURNING number, id, type, revision`,
    values,
  );
  const removed = rows.map(
    ([number, id, type, revision]) => ({ number, id, type, revision }) as RemovedDocument,
  );
  const numbers = removed.map(({ number }) => number);
  if (numbers.length) for (const list of wordLists) await removeWords(connection, list, numbers);
  return removed;
}
