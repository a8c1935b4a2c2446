/*
 * Keeps the SQL indexes and full-text tables of one connection in line with what callers define
 * and what queries look up. Named definitions are stored as JSON in the `settings` table and
 * mirrored in memory, while indexes for lookups are recognised by their names in SQLite's schema
 * alone. A definition changes tables, indexes and the stored JSON in one transaction, and the copy
 * in memory follows once that has succeeded.
 */
import { UnreadableDatabaseError } from './errors';
import { fieldJsonSql, fieldSortKeySql } from './fieldSql';
import { parseField } from './filter';
import { createFtsTable, dropFtsTable, type FtsTable, type TextIndex } from './ftsTables';
import { reportHandledError } from './handledErrors';
import { type Connection, inNonDurableTransaction } from './sqlite';

export type IndexKind = 'value' | 'text';

/**
 * Field by which documents of one type are found or sorted. `flags` are boolean fields that are true in all of these
 * documents.
 */
export interface Lookup {
  field: string;
  flags: string[];
}

/** The indexes of an open database. */
export interface Indexes {
  /** Creates an index that doesn't exist yet, and replaces one whose fields have changed. */
  define(kind: IndexKind, name: string, fields: string[]): Promise<void>;
  /** Creates the missing indexes for these lookups. If that fails, as on a full disk, queries work without them. */
  serveLookups(lookups: Lookup[]): Promise<void>;
  findTextIndex(name: string): TextIndex | undefined;
  ftsTables(): FtsTable[];
}

/**
 * Identified by kind and name together, so a value index and a text index can have the same name.
 */
interface Definition {
  kind: IndexKind;
  name: string;
  fields: string[];
}

interface Definitions {
  indexes: Definition[];
  wordLists: FtsTable[];
}

export async function readIndexes(connection: Connection): Promise<Indexes> {
  let definitions = await readDefinitions(connection);
  // Includes the indexes that `define` has created: one on `type` and `name` has the same name as
  // the index for a lookup by `name` without flags.
  const served = new Set(await readIndexNames(connection));

  return {
    async define(kind, name, fields) {
      // Checks the names of the fields, because they become part of SQL statements.
      for (const field of fields) parseField(field);
      const previous = definitions.indexes.find((index) => index.kind === kind && index.name === name);
      // The order of fields counts, so `a, b` after `b, a` is a change. Without a previous index
      // the left side is undefined and never equal.
      if (previous?.fields.join() === fields.join()) return;
      const others = definitions.indexes.filter((index) => index !== previous);
      // Assigned only when the transaction has resolved. If it fails, the copy in memory keeps the
      // former definitions.
      definitions = await inNonDurableTransaction(connection, async () => {
        const indexes = [...others, { kind, name, fields }];
        const wordLists = await updateFtsTables(connection, definitions.wordLists, indexes);
        if (kind === 'value') await replaceValueIndex(connection, previous, fields, others);
        await saveDefinitions(connection, { indexes, wordLists });
        return { indexes, wordLists };
      });
      // The old index may be gone, so a later lookup has to create it again. If another definition
      // still shares it, `IF NOT EXISTS` makes that harmless.
      if (previous) served.delete(valueIndexName(previous.fields));
    },

    async serveLookups(lookups) {
      for (const { field, flags } of lookups) {
        const name = valueIndexName(['type', field], flags);
        if (served.has(name)) continue;
        try {
          // Each lookup has its own transaction, so a failure doesn't affect the indexes created
          // before it.
          await inNonDurableTransaction(connection, () =>
            createValueIndex(connection, ['type', field], flags),
          );
        } catch (failure) {
          // An unreadable database has to reach the caller. Other failures only cost speed, so
          // they are reported and the loop goes on.
          if (failure instanceof UnreadableDatabaseError) throw failure;
          reportHandledError(`The index ${name} could not be written`, failure);
        }
        // Also reached after a reported failure, so that not every query tries the same index
        // again. The next `readIndexes` finds it missing in the schema and allows another attempt.
        served.add(name);
      }
    },

    findTextIndex(name) {
      const index = definitions.indexes.find(
        (candidate) => candidate.kind === 'text' && candidate.name === name,
      );
      // Passes on all word tables, including those without a field of this index; `matchWordSql`
      // skips them.
      return index && { fields: index.fields, ftsTables: definitions.wordLists };
    },
    ftsTables: () => definitions.wordLists,
  };
}

async function readDefinitions(connection: Connection): Promise<Definitions> {
  const [row] = await connection.run("SELECT value FROM settings WHERE name = 'indexes'");
  return row ? JSON.parse(String(row[0])) : { indexes: [], wordLists: [] };
}

async function readIndexNames(connection: Connection): Promise<string[]> {
  const rows = await connection.run("SELECT name FROM sqlite_schema WHERE type = 'index'");
  return rows.map(([name]) => String(name));
}

async function saveDefinitions(connection: Connection, definitions: Definitions): Promise<void> {
  await connection.run("REPLACE INTO settings (name, value) VALUES ('indexes', ?)", [
    JSON.stringify(definitions),
  ]);
}

/** Drops the tables that no index uses any more, and creates one for the fields that have none. */
async function updateFtsTables(
  connection: Connection,
  ftsTables: FtsTable[],
  indexes: Definition[],
): Promise<FtsTable[]> {
  const searched = new Set(indexes.flatMap(({ kind, fields }) => (kind === 'text' ? fields : [])));
  // A table stays while at least one of its fields is searched, so it can also hold words of
  // fields that no index uses now.
  const used = ftsTables.filter(({ fields }) => fields.some((field) => searched.has(field)));
  for (const ftsTable of ftsTables) if (!used.includes(ftsTable)) await dropFtsTable(connection, ftsTable);
  const indexed = used.flatMap(({ fields }) => fields);
  // With a table for `name` and `city`, a new index on `city` and `note` only lacks `note`. One
  // table is created for all missing fields together, so no field is in two tables.
  const missing = [...searched].filter((field) => !indexed.includes(field));
  return missing.length ? [...used, await createFtsTable(connection, missing)] : used;
}

async function replaceValueIndex(
  connection: Connection,
  previous: Definition | undefined,
  fields: string[],
  others: Definition[],
): Promise<void> {
  // Definitions with equal fields share one SQL index, because its name is derived from the
  // fields. It may only be dropped when no other definition needs it.
  const isShared = others.some(
    ({ kind, fields: used }) => kind === 'value' && used.join() === previous?.fields.join(),
  );
  if (previous && !isShared) await connection.run(`DROP INDEX IF EXISTS ${valueIndexName(previous.fields)}`);
  await createValueIndex(connection, fields);
}

async function createValueIndex(
  connection: Connection,
  fields: string[],
  flags: string[] = [],
): Promise<void> {
  // SQLite uses an index on an expression only if the query contains the same expression, so the
  // keys come from the function that queries share.
  const keys = fields.map((field) => fieldSortKeySql('', field)).join(', ');
  // Compares JSON, so the number 1 and the text "true" don't count as set. Without flags this is
  // an empty string, which also leaves out the `WHERE` below.
  const areSet = flags.map((flag) => `${fieldJsonSql('', flag)} = 'true'`).join(' AND ');
  await connection.run(
    `CREATE INDEX IF NOT EXISTS ${valueIndexName(fields, flags)} ON documents (${keys})${areSet && ` WHERE ${areSet}`}`,
  );
}

/**
 * Fields `type` and `name` with the flag `active` give `keys_type_name_if_active`. Existing files
 * are matched by this name, so changing the scheme would create their indexes a second time.
 */
const valueIndexName = (fields: string[], flags: string[] = []): string =>
  `keys_${[...fields, ...flags.map((flag) => `if_${flag}`)].join('_')}`;
