import { fieldValueSql } from './fieldSql';
import { type Connection, insertRows, jsonListValues, type SqlValue } from './sqlite';
import { toIndexedWords } from './textFolding';

/**
 * Table of SQLite's full-text search (FTS5) with the words in some fields of all documents. The `rowid` is the number
 * of the document. Each searched field is in one such table, which all full-text indexes with that field share.
 */
export interface FtsTable {
  table: string;
  fields: string[];
}

// Vowel signs (Mn, Mc) count as parts of words. Otherwise they would split the pairs of characters that
// `toIndexedWords` creates.
const TOKENIZER = "unicode61 remove_diacritics 2 categories 'L* N* Co Mn Mc'";
const INDEXING_BATCH_SIZE = 1000;

const columnsOf = ({ fields }: FtsTable): string => fields.map((_, index) => `text${index}`).join(', ');

export async function createFtsTable(connection: Connection, fields: string[]): Promise<FtsTable> {
  const ftsTable = { table: `"words_${fields.join('_')}"`, fields };
  await connection.run(
    `CREATE VIRTUAL TABLE ${ftsTable.table} USING fts5 (
      ${columnsOf(ftsTable)}, content = '', contentless_delete = 1, tokenize = "${TOKENIZER}"
    )`,
  );
  const [[last] = []] = await connection.run('SELECT max(number) FROM documents');
  for (let start = 0; start < Number(last); start += INDEXING_BATCH_SIZE) {
    await addToFtsTable(connection, ftsTable, 'number > ? AND number <= ?', [
      start,
      start + INDEXING_BATCH_SIZE,
    ]);
  }
  return ftsTable;
}

export async function dropFtsTable(connection: Connection, { table }: FtsTable): Promise<void> {
  await connection.run(`DROP TABLE ${table}`);
}

/** Adds the words of the documents that match an SQL condition. */
export async function addToFtsTable(
  connection: Connection,
  ftsTable: FtsTable,
  condition: string,
  values: SqlValue[],
): Promise<void> {
  const texts = ftsTable.fields.map((field) => fieldValueSql('', field)).join(', ');
  const target = `${ftsTable.table} (rowid, ${columnsOf(ftsTable)})`;
  const select = (isUsual: boolean) =>
    `SELECT number, ${texts} FROM documents
      WHERE ${condition} AND isUsual = ${isUsual} AND coalesce(${texts}, NULL) IS NOT NULL`;
  // Most texts are copied within SQLite. Only those that its tokenizer would split wrongly are converted in JavaScript.
  await connection.run(`INSERT INTO ${target} ${select(true)}`, values);
  const others = await connection.run(select(false), values);
  const rows = others.map(([number = null, ...row]) => [
    number,
    ...row.map((text) => (typeof text === 'string' ? toIndexedWords(text) : text)),
  ]);
  await insertRows(connection, target, rows);
}

/** Removes the words of documents. `numbers` is a JSON array of their numbers. */
export async function removeFromFtsTable(
  connection: Connection,
  { table }: FtsTable,
  numbers: string,
): Promise<void> {
  await connection.run(`DELETE FROM ${table} WHERE rowid IN ${jsonListValues()}`, [numbers]);
}

/** Full-text index: its fields, and the tables that contain their words. */
export interface TextIndex {
  fields: string[];
  ftsTables: FtsTable[];
}

/** Returns SQL that selects the numbers of the documents with the word in any of the index's fields. */
export function matchWordSql(
  { fields, ftsTables }: TextIndex,
  word: string,
  bind: (value: string) => string,
): string {
  const searches = ftsTables.flatMap(({ table, fields: indexed }) => {
    const columns = indexed.flatMap((field, index) => (fields.includes(field) ? [`text${index}`] : []));
    if (!columns.length) return [];
    return [`SELECT rowid FROM ${table} WHERE ${table} MATCH ${bind(`{${columns.join(' ')}} : ${word}`)}`];
  });
  return searches.join(' UNION ALL ');
}
