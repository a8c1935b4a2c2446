import { InvalidQueryError } from './errors';
import { fieldJsonSql, fieldSortKeySql, fieldValueSql } from './fieldSql';
import {
  type Comparison,
  type FieldReference,
  type Filter,
  type Literal,
  parseField,
  parseFilter,
} from './filter';
import { matchWordSql, type TextIndex } from './ftsTables';
import type { Condition, SortPosition } from './query';
import { jsonListValues, type SqlValue } from './sqlite';
import { fold, getValueSortKey, toSearchedWords, toSortKey } from './textFolding';

/** Filter of a query: a parsed expression, or one of the conditions that expression texts have no syntax for. */
export type QueryFilter =
  | Exclude<Filter, { operator: 'AND' | 'OR' }>
  | { operator: 'AND' | 'OR'; filters: QueryFilter[] }
  | { operator: 'MATCHES'; index: string; term: string }
  | { operator: 'AFTER'; position: SortPosition };

export interface FilterContext {
  /** Returns the SQL alias of the table for an alias of the query, followed by a dot. */
  tableOf(alias: string | undefined): string;
  findTextIndex(name: string): TextIndex;
  /** Binds a value to the next placeholder of the statement, and returns the placeholder. */
  bind(value: SqlValue): string;
}

export function toFilter(condition: Condition): QueryFilter {
  if (typeof condition === 'string') return parseFilter(condition);
  if ('and' in condition) return { operator: 'AND', filters: condition.and.map(toFilter) };
  if ('or' in condition) return { operator: 'OR', filters: condition.or.map(toFilter) };
  if ('after' in condition) return { operator: 'AFTER', position: condition.after };
  return { operator: 'MATCHES', index: condition.index, term: condition.containsWordsOf };
}

export function compileFilter(filter: QueryFilter, context: FilterContext): string {
  const { tableOf, bind } = context;
  switch (filter.operator) {
    case 'AND':
    case 'OR':
      return `(${filter.filters.map((part) => compileFilter(part, context)).join(` ${filter.operator} `)})`;
    case 'MATCHES':
      return compileSearch(filter.index, filter.term, context);
    case 'AFTER':
      return compileComesAfter(filter.position, context);
    case 'IN': {
      const values = filter.values.map((value) => (typeof value === 'string' ? toSortKey(value) : value));
      return `${keyOf(filter.field, context)} IN ${jsonListValues(bind(JSON.stringify(values)))}`;
    }
    case 'LIKE':
      return compileContains(filter.field, filter.value, context);
    case 'REGEX': {
      const value = fieldValueSql(tableOf(filter.field.alias), filter.field.name);
      return `(${toGlobs(filter.value)
        .map((glob) => `${value} GLOB ${bind(glob)}`)
        .join(' OR ')})`;
    }
    case 'CONTAINS': {
      const list = fieldJsonSql(tableOf(filter.field.alias), filter.field.name);
      // Most documents don't contain the text at all, which `instr` finds out without parsing them. `JSON.stringify`
      // has written both the documents and the searched text, so characters are escaped in the same way.
      const isThere = `instr(${tableOf(filter.field.alias)}body, ${bind(JSON.stringify(filter.value))})`;
      const isListed = `EXISTS (SELECT 1 FROM json_each(${list}) WHERE key IS NOT NULL AND value = ${bind(filter.value)})`;
      return `(${isThere} AND ${isListed})`;
    }
    case 'LENGTHEQUALTO': {
      const list = fieldJsonSql(tableOf(filter.field.alias), filter.field.name);
      return `(json_type(${list}) = 'array' AND json_array_length(${list}) = ${bind(filter.value)})`;
    }
    default:
      return compileComparison(filter.field, filter.operator, filter.value, context);
  }
}

/** Returns the SQL of a comparison. A missing field counts as null, and differs from every value. */
function compileComparison(
  field: FieldReference,
  operator: Comparison,
  value: Literal | FieldReference,
  context: FilterContext,
): string {
  const sqlOperator = operator === '!=' ? 'IS NOT' : operator === '==' ? '=' : operator;
  if (value === null) return `${keyOf(field, context)} ${operator === '!=' ? 'IS NOT' : 'IS'} NULL`;
  if (typeof value === 'boolean') {
    return `${fieldJsonSql(context.tableOf(field.alias), field.name)} ${sqlOperator} '${value}'`;
  }
  const key = keyOf(field, context);
  if (typeof value === 'object') return `${key} ${sqlOperator} ${keyOf(value, context)}`;
  return `${key} ${sqlOperator} ${context.bind(typeof value === 'string' ? toSortKey(value) : value)}`;
}

function compileComesAfter([first, ...others]: SortPosition, context: FilterContext): string {
  if (!first) return 'false';
  const key = keyOf(parseField(first.field), context);
  const value = getValueSortKey(first.value);
  const isGreater = value === null ? `${key} IS NOT NULL` : `${key} > ${context.bind(value)}`;
  if (others.length === 0) return isGreater;
  const isEqual = value === null ? `${key} IS NULL` : `${key} = ${context.bind(value)}`;
  return `(${isGreater} OR (${isEqual} AND ${compileComesAfter(others, context)}))`;
}

const keyOf = (field: FieldReference, { tableOf }: FilterContext): string =>
  fieldSortKeySql(tableOf(field.alias), field.name);

function compileSearch(name: string, term: string, { tableOf, findTextIndex, bind }: FilterContext): string {
  const separator = name.lastIndexOf('.');
  const table = tableOf(separator < 0 ? undefined : name.slice(0, separator));
  const index = findTextIndex(name.slice(separator + 1));
  const conditions = toSearchedWords(term).map(
    (word) => `${table}number IN (${matchWordSql(index, word, bind)})`,
  );
  return conditions.length ? `(${conditions.join(' AND ')})` : 'true';
}

function compileContains(field: FieldReference, pattern: string, context: FilterContext): string {
  if (pattern.length < 2 || !pattern.startsWith('%') || !pattern.endsWith('%')) {
    throw new InvalidQueryError('LIKE takes a text between two "%".');
  }
  const text = fold(pattern.slice(1, -1));
  const value = fieldValueSql(context.tableOf(field.alias), field.name);
  // Long texts have no folded copy in the table, so their original is searched in lower case.
  return `(instr(${keyOf(field, context)}, ${context.bind(text)}) OR instr(lower(${value}), ${context.bind(text)}))`;
}

const REGEX_PART = /(\[[^\]]+\]|\\.|[^\\[\]{}()*+?.^$|])(\??)/sy;
const MAX_GLOBS = 16;

/**
 * Converts a regular expression to GLOB patterns, because SQLite has no regular expressions of its own. Supports
 * characters, sets of characters, and "?" after them.
 */
function toGlobs(regex: string): string[] {
  let globs = ['*'];
  let position = 0;
  while (position < regex.length) {
    REGEX_PART.lastIndex = position;
    const [whole, part = '', isOptional] = REGEX_PART.exec(regex) ?? [];
    if (!whole || globs.length > MAX_GLOBS) {
      throw new InvalidQueryError('REGEX takes characters, sets of characters and "?" behind them.');
    }
    const glob = part.length > 1 && part.startsWith('[') ? part : toGlob(part.slice(-1));
    globs = globs.flatMap((start) => (isOptional ? [start + glob, start] : [start + glob]));
    position += whole.length;
  }
  return globs.map((glob) => `${glob}*`);
}

const toGlob = (character: string): string => (/[*?[]/.test(character) ? `[${character}]` : character);
