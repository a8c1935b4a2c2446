import { comesAfter, type Expression, type Query, type QueryBuilder } from '@/platform/documentDatabase';
import { allOf } from '../conditions';
import { queryBuilder } from '../queryBuilder';
import type { Cursor } from './cursor';

export { type Cursor, makeCursor, resolveCursorString } from './cursor';
export { createEmptyPage, createPage, PAGE_INFO_FRAGMENT, type Page } from './pages';

const { buildQuery, expression } = queryBuilder;

export interface KeysetPageOptions<Row> {
  /** Position after the previous page. Missing for the first page. */
  cursor?: Cursor | null;
  /** Fields to sort by, the most significant first. The last one must be unique for each row. */
  sortFields?: string[];
  queryFunction: (query: Query) => Promise<Row[]>;
  baseExpression: Expression;
  limit: number;
  selectFields: '*' | string[];
  fromExpression?: string;
  distinct?: boolean;
  joins?: ((query: QueryBuilder) => QueryBuilder)[];
}

/**
 * Returns one page of a long list. Rows without a value in the first sort field come last. A second query reads them,
 * once the first query has no more rows.
 */
export async function getNullablePaginatedFilterQuery<Row>(
  options: KeysetPageOptions<Row>,
): Promise<{ data: Row[]; hasNextPage: boolean }> {
  const { cursor, sortFields = [], baseExpression, limit } = options;
  const [firstField, ...otherFields] = sortFields;
  const position = cursor ? sortFields.map((field) => ({ field, value: cursor[field] })) : [];
  const isAmongEmpty = position.length > 0 && (position[0]?.value ?? '') === '';

  const read = (filters: (Expression | null | undefined)[], orderedBy: string[], rowCount: number) => {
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
    rows.push(
      ...(await read([isFilled || undefined, cursor && comesAfter(position)], sortFields, limit + 1)),
    );
  }
  if (firstField && rows.length <= limit) {
    const hasNone = expression(`${firstField} == ""`).or(expression(`${firstField} == null`));
    const after = isAmongEmpty ? comesAfter(position.slice(1)) : undefined;
    rows.push(...(await read([hasNone, after], otherFields, limit + 1 - rows.length)));
  }
  return { data: rows.slice(0, limit), hasNextPage: rows.length > limit };
}

function startQuery<Row>({ fromExpression, joins = [] }: KeysetPageOptions<Row>): QueryBuilder {
  const query = buildQuery();
  if (fromExpression) query.from(fromExpression);
  for (const join of joins) join(query);
  return query;
}
