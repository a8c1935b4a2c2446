import type { Expression, Query, QueryBuilder } from '@/platform/documents';
import { allOf } from '../conditions';
import { queryBuilder, quoted } from '../queryBuilder';
import type { Cursor } from './cursor';

export { type Cursor, makeCursor, resolveCursorString } from './cursor';
export { createEmptyPage, createPage, PAGE_INFO_FRAGMENT, type Page } from './pages';

const { buildQuery, expression } = queryBuilder;

export interface KeysetPageOptions<Row> {
  /** The position behind the page before. */
  cursor?: Cursor | null;
  /** Most significant first. The last one is unique for each row. */
  sortFields?: string[];
  numberTypeSortFields?: string[];
  queryFunction: (query: Query) => Promise<Row[]>;
  baseExpression: Expression;
  limit: number;
  selectFields: '*' | string[];
  fromExpression?: string;
  distinct?: boolean;
  joins?: ((query: QueryBuilder) => QueryBuilder)[];
}

interface SortValue {
  field: string;
  value: string | number | null;
}

/**
 * One page of a long list. Rows without a value in the first sort field come after all others: they are a
 * second query, asked when the first one runs out.
 */
export async function getNullablePaginatedFilterQuery<Row>(
  options: KeysetPageOptions<Row>,
): Promise<{ data: Row[]; hasNextPage: boolean }> {
  const { cursor, sortFields = [], baseExpression, limit } = options;
  const [firstField, ...otherFields] = sortFields;
  const position = cursor ? await findPosition(options, cursor) : [];
  const isAmongEmpty = position.length > 0 && !position[0]?.value && position[0]?.value !== 0;

  const read = (filters: (Expression | undefined)[], orderedBy: string[], rowCount: number) => {
    const query = startQuery(options);
    if (options.distinct && options.selectFields !== '*') query.selectDistinct(options.selectFields);
    else query.select(options.selectFields);
    if (orderedBy.length) query.orderBy(orderedBy);
    return options.queryFunction(
      query
        .where(allOf(baseExpression, ...filters))
        .limit(rowCount)
        .build(),
    );
  };

  const rows: Row[] = [];
  if (!isAmongEmpty) {
    const isFilled = firstField && expression(`${firstField} != null`).and(expression(`${firstField} != ""`));
    rows.push(...(await read([isFilled || undefined, isBehind(position)], sortFields, limit + 1)));
  }
  if (firstField && rows.length <= limit) {
    const hasNone = expression(`${firstField} == ""`).or(expression(`${firstField} == null`));
    const behind = isAmongEmpty ? isBehind(position.slice(1)) : undefined;
    rows.push(...(await read([hasNone, behind], otherFields, limit + 1 - rows.length)));
  }
  return { data: rows.slice(0, limit), hasNextPage: rows.length > limit };
}

/**
 * A cursor is made from the rows as shown: names may be translated. So the values to go on from are those
 * stored for its last row. Numbers and times stand in it as they are: they still tell the position when that
 * row has moved since.
 */
async function findPosition<Row>(options: KeysetPageOptions<Row>, cursor: Cursor): Promise<SortValue[]> {
  const { sortFields = [], numberTypeSortFields = [] } = options;
  const stored = await findLastRow(options, cursor);
  return sortFields.map((field, index) => {
    const text = cursor[field] || null;
    const storedValue = stored?.[keyOf(index)];
    // Also where a number is stored as a text, which sorts behind all numbers.
    if (text && storedValue === text) return { field, value: text };
    if (text && numberTypeSortFields.includes(field) && Number.isFinite(Number(text))) {
      return { field, value: Number(text) };
    }
    const value = !stored || (text && DOCUMENT_TIME.test(text)) ? text : storedValue;
    return { field, value: typeof value === 'string' || typeof value === 'number' ? value : null };
  });
}

/** Fields of two aliases may have one name. */
const keyOf = (index: number): string => `sort${index}`;

const DOCUMENT_TIME = /^\d{4}-\d\d-\d\dT[\d:.]+Z$/;

async function findLastRow<Row>(
  options: KeysetPageOptions<Row>,
  cursor: Cursor,
): Promise<Record<string, unknown> | undefined> {
  const { sortFields = [] } = options;
  const uniqueField = sortFields.at(-1);
  if (!uniqueField || sortFields.length === 1) return undefined;
  const isLastRow = expression(`${uniqueField} == ${quoted(cursor[uniqueField] ?? '')}`);
  const query = startQuery(options)
    .select(sortFields.map((field, index) => `${field} AS ${keyOf(index)}`))
    .where(options.baseExpression.and(isLastRow))
    .limit(1)
    .build();
  const [row] = await options.queryFunction(query);
  return row as Record<string, unknown> | undefined;
}

function startQuery<Row>({ fromExpression, joins = [] }: KeysetPageOptions<Row>): QueryBuilder {
  const query = buildQuery();
  if (fromExpression) query.from(fromExpression);
  for (const join of joins) join(query);
  return query;
}

/** Rows behind the position in the order of its fields, in which rows without a value come first. */
function isBehind(position: SortValue[]): Expression | undefined {
  return position.reduceRight<Expression | undefined>((behindInRest, { field, value }) => {
    const literal = typeof value === 'string' ? quoted(value) : String(value);
    const isGreater = expression(value === null ? `${field} != null` : `${field} > ${literal}`, true);
    return behindInRest
      ? isGreater.or(expression(`${field} == ${literal}`, true).and(behindInRest))
      : isGreater;
  }, undefined);
}
