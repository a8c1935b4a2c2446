/*
 * Turns a query into one SQL statement in which every source is the same `documents` table under
 * another alias. `compileQuery` shares one context with `compileFilter`, which resolves aliases
 * and collects the bound values while the text is built. The statement selects whole document
 * bodies, so `toRows` has to pick the selected fields out of them afterwards. The parsed filters
 * are also searched for the document types that can affect the result and for fields worth an
 * index.
 */
import { compileFilter, type FilterContext, type QueryFilter, toFilter } from './compileFilter';
import { InvalidQueryError } from './errors';
import { fieldSortKeySql } from './fieldSql';
import { parseField } from './filter';
import type { Lookup } from './indexes';
import { JOIN_TYPE, type Query } from './query';
import type { SqlValue } from './sqlite';
import { toSortKey } from './textFolding';
import type { QueryRow, StoredDocument } from './types';

export interface CompiledQuery {
  sql: string;
  values: SqlValue[];
  /**
   * Types of documents whose changes can affect the result, as `toSortKey` returns them. Undefined if any document can.
   */
  types: Set<string> | undefined;
  /** Fields by which the query sorts or joins documents of one type, so that an index is worthwhile. */
  lookups: Lookup[];
  toRows(rows: SqlValue[][]): QueryRow[];
}

/**
 * One use of the `documents` table in the statement. The first source has no `on`, because it
 * stands in the FROM clause.
 */
interface Source {
  alias: string | undefined;
  table: string;
  isOuter: boolean;
  on: QueryFilter | undefined;
}

export function compileQuery(query: Query, findTextIndex: FilterContext['findTextIndex']): CompiledQuery {
  // Tables are named by position, so an alias of the query is only looked up and never becomes
  // part of the SQL.
  const sources: Source[] = [
    { alias: query.from, table: 'd0', isOuter: false, on: undefined },
    ...(query.joins ?? []).map(({ alias, on, type }, index) => ({
      alias,
      table: `d${index + 1}`,
      isOuter: type === JOIN_TYPE.LEFT_OUTER,
      on: toFilter(on),
    })),
  ];
  const where = query.where === undefined ? undefined : toFilter(query.where);
  const values: SqlValue[] = [];
  const context: FilterContext = {
    findTextIndex,
    tableOf: (alias) => `${findSource(sources, alias).table}.`,
    bind: (value) => {
      values.push(value);
      return '?';
    },
  };
  const keyOf = (text: string): string => {
    const { alias, name } = parseField(text);
    return fieldSortKeySql(context.tableOf(alias), name);
  };

  const selected = query.select === '*' ? undefined : [query.select].flat().map(parseSelected);
  // Each table is selected once, however many fields are read from it. With `session.id`,
  // `session.code` and `room.name`, this is `d0.` and `d1.`, and the fields refer to columns 0, 0
  // and 1.
  const tables = [...new Set(selected ? selected.map(({ alias }) => context.tableOf(alias)) : ['d0.'])];
  // DISTINCT would compare whole bodies, so distinct queries group by the selected fields instead,
  // and `query.groupBy` is ignored for them.
  const groupBy = query.isDistinct ? selected?.map(({ path }) => path) : query.groupBy;

  // The clauses are compiled in the order of the SQL text, because values are bound to placeholders in that order.
  const sql = [`SELECT ${tables.map((table) => `${table}body`).join(', ')} FROM documents d0`];
  for (const { table, isOuter, on } of sources) {
    if (on) sql.push(`${isOuter ? 'LEFT JOIN' : 'JOIN'} documents ${table} ON ${compileFilter(on, context)}`);
  }
  if (where) sql.push(`WHERE ${compileFilter(where, context)}`);
  if (groupBy?.length) sql.push(`GROUP BY ${groupBy.map(keyOf).join(', ')}`);
  if (query.orderBy?.length) {
    const keys = query.orderBy.map(
      ({ field, direction }) => `${keyOf(field)} ${direction === 'DESC' ? 'DESC' : 'ASC'}`,
    );
    sql.push(`ORDER BY ${keys.join(', ')}`);
  }
  if (query.limit !== undefined || query.offset !== undefined) {
    // SQLite accepts OFFSET only after a LIMIT, and takes -1 as no limit.
    sql.push(`LIMIT ${context.bind(query.limit ?? -1)} OFFSET ${context.bind(query.offset ?? 0)}`);
  }

  return {
    sql: sql.join(' '),
    values,
    types: findTypes(sources, where),
    lookups: findLookups(query, sources, where),
    toRows: (rows) => {
      if (!selected) return rows.map(([body]) => JSON.parse(body as string));
      const fields = selected.map(({ alias, name, label }) => ({
        column: tables.indexOf(context.tableOf(alias)),
        name,
        label,
      }));
      return rows.map((row) => readFields(row, fields));
    },
  };
}

/**
 * A field without an alias belongs to the first source.
 */
function findSource(sources: Source[], alias: string | undefined): Source {
  const source = alias === undefined ? sources[0] : sources.find((candidate) => candidate.alias === alias);
  if (!source) throw new InvalidQueryError('A field has an alias that the query does not name.');
  return source;
}

const RENAMED = /^(.*?)\s+AS\s+(.*)$/i;

/**
 * Splits "room.name AS roomName" into the path `room.name` and the label `roomName`. Without AS,
 * the whole text is the path, and the field's own name is the label.
 */
function parseSelected(text: string) {
  const [, path = text, label] = RENAMED.exec(text) ?? [];
  const { alias, name } = parseField(path);
  return { path, alias, name, label: label ? parseField(label).name : name };
}

/** Returns the bare value if one field is selected, or else a record of the fields that the documents have. */
function readFields(row: SqlValue[], fields: { column: number; name: string; label: string }[]): QueryRow {
  // An outer join without a match gives null instead of a body. The empty record makes all fields
  // of that document count as missing.
  const documents = row.map((body): StoredDocument => (typeof body === 'string' ? JSON.parse(body) : {}));
  const [first] = fields;
  if (fields.length === 1 && first) return (documents[first.column]?.[first.name] ?? null) as QueryRow;
  const record: StoredDocument = {};
  for (const { column, name, label } of fields) {
    const value = documents[column]?.[name];
    if (value !== undefined) record[label] = value;
  }
  return record;
}

/**
 * One filter that limits a source is enough, because every filter listed here has to hold for its
 * documents to matter. The condition of another outer join is left out, since rows survive when it
 * fails. A single unlimited source makes the whole result undefined.
 */
function findTypes(sources: Source[], where: QueryFilter | undefined): Set<string> | undefined {
  const types = sources.map((source) => {
    const filters = [where, source.on, ...sources.filter(({ isOuter }) => !isOuter).map(({ on }) => on)];
    const names = filters.map((filter) => filter && findTypesOf(source, sources, filter));
    return names.find((found) => found !== undefined);
  });
  return types.includes(undefined) ? undefined : new Set(types.flatMap((names) => names ?? []));
}

/** Returns the document types to which a filter limits a source, or undefined if it doesn't limit them. */
function findTypesOf(source: Source, sources: Source[], filter: QueryFilter): string[] | undefined {
  if (filter.operator === 'AND') {
    // The other parts can only narrow the result further, so the types of the first limiting part
    // cover all matches.
    return filter.filters.map((part) => findTypesOf(source, sources, part)).find((types) => types);
  }
  if (filter.operator === 'OR') {
    const types = filter.filters.map((part) => findTypesOf(source, sources, part));
    // Every branch has to limit the types. `type == "A" OR type == "B"` gives both, but `type ==
    // "A" OR rank > 5` gives undefined.
    return types.includes(undefined) ? undefined : types.flatMap((names) => names ?? []);
  }
  if (filter.operator !== '==' && filter.operator !== 'IN') return undefined;
  if (filter.field.name !== 'type' || findSource(sources, filter.field.alias) !== source) return undefined;
  const values = filter.operator === 'IN' ? filter.values : [filter.value];
  return values.every((value) => typeof value === 'string') ? values.map(toSortKey) : undefined;
}

/**
 * Only the first sort field counts. Sorting by `name` where `type == "Session" AND open == true`
 * gives the field `name` with the flag `open`.
 */
function findLookups({ orderBy = [] }: Query, sources: Source[], where?: QueryFilter): Lookup[] {
  const flags = where ? findRequiredFlags(where, sources) : [];
  const sorted = orderBy.slice(0, 1).map(({ field }) => ({ field: parseField(field).name, flags }));
  const joined = sources.flatMap((source) => (source.on ? findJoinedFields(source, source.on) : []));
  return [...sorted, ...joined.map((field) => ({ field, flags: [] }))].filter(
    ({ field }) => field !== 'type',
  );
}

/** Returns the boolean fields that are true in every document of the result. */
function findRequiredFlags(filter: QueryFilter, sources: Source[]): string[] {
  if (filter.operator === 'AND') return filter.filters.flatMap((part) => findRequiredFlags(part, sources));
  // A flag within an OR isn't required, because a document can match through another branch.
  if (filter.operator !== '==' || filter.value !== true) return [];
  return findSource(sources, filter.field.alias) === sources[0] ? [filter.field.name] : [];
}

/** Returns the fields by which the documents of a join are found. */
function findJoinedFields(source: Source, filter: QueryFilter): string[] {
  if (filter.operator === 'AND') return filter.filters.flatMap((part) => findJoinedFields(source, part));
  // Only a comparison of two fields finds documents by a join. For the source `room`,
  // `session.room == room.id` gives `id`, the side that belongs to it.
  if (filter.operator !== '==' || typeof filter.value !== 'object' || !filter.value) return [];
  return [filter.field, filter.value].filter(({ alias }) => alias === source.alias).map(({ name }) => name);
}
