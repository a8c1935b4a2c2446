/**
 * Filter as plain data: an expression, a full-text search, a position after which documents are sorted, or a
 * combination.
 */
export type Condition =
  | string
  | { and: Condition[] }
  | { or: Condition[] }
  | { index: string; containsWordsOf: string }
  | { after: SortPosition };

/** Position in a sorted list: the fields by which the list is sorted, and their values at that position. */
export type SortPosition = { field: string; value: unknown }[];

/** Query as plain data, which can be converted to JSON and back. */
export interface Query {
  /**
   * Fields that the query returns. With "*", each row is a whole document; with one field, its value; with several
   * fields, a record.
   */
  select: string | string[];
  isDistinct?: boolean;
  from?: string;
  joins?: Join[];
  where?: Condition;
  groupBy?: string[];
  orderBy?: SortField[];
  limit?: number;
  offset?: number;
}

interface Join {
  alias: string;
  on: Condition;
  type?: JoinType;
}

interface SortField {
  field: string;
  direction: SortDirection;
}

type SortDirection = 'ASC' | 'DESC';

export const JOIN_TYPE = { LEFT_OUTER: 'LEFT_OUTER' } as const;

type JoinType = (typeof JOIN_TYPE)[keyof typeof JOIN_TYPE];

export interface Expression {
  readonly condition: Condition;
  and(other: Expression): Expression;
  or(other: Expression): Expression;
}

/**
 * Creates a filter from a text in the query language. The second argument has no effect: it asks for comparisons in the
 * sort order of lists, which all comparisons use.
 */
export const expression = (text: string, _followsSortOrder?: boolean): Expression => toExpression(text);

export const fullTextSearch = (index: string) => ({
  /** Matches documents whose indexed fields contain all words of the term, or longer words that begin with them. */
  matchesAll: (term: string): Expression => toExpression({ index, containsWordsOf: term }),
});

/** Matches documents that are sorted after the position. Documents without a value are sorted first. */
export const comesAfter = (position: SortPosition): Expression => toExpression({ after: position });

const toExpression = (condition: Condition): Expression => ({
  condition,
  and: (other) => toExpression({ and: [condition, other.condition] }),
  or: (other) => toExpression({ or: [condition, other.condition] }),
});

/** Each operation changes the builder and returns it. */
export interface QueryBuilder {
  select(fields: '*' | string[]): QueryBuilder;
  selectDistinct(fields: string[]): QueryBuilder;
  from(alias: string): QueryBuilder;
  join(alias: string, on: Expression, type?: JoinType): QueryBuilder;
  where(filter: Expression): QueryBuilder;
  groupBy(fields: string[]): QueryBuilder;
  /** Adds sort keys after those of earlier calls. */
  orderBy(fields: string | string[], direction?: SortDirection): QueryBuilder;
  limit(count: number): QueryBuilder;
  offset(count: number): QueryBuilder;
  build(): Query;
}

export function buildQuery(): QueryBuilder {
  const query: Query = { select: '*' };
  const change = (changes: Partial<Query>): QueryBuilder => {
    Object.assign(query, changes);
    return builder;
  };
  const builder: QueryBuilder = {
    select: (fields) => change({ select: fields, isDistinct: undefined }),
    selectDistinct: (fields) => change({ select: fields, isDistinct: true }),
    from: (alias) => change({ from: alias }),
    join: (alias, on, type) => change({ joins: [...(query.joins ?? []), { alias, on: on.condition, type }] }),
    where: (filter) => change({ where: filter.condition }),
    groupBy: (fields) => change({ groupBy: fields }),
    orderBy: (fields, direction = 'ASC') => {
      const added = [fields].flat().map((field) => ({ field, direction }));
      return change({ orderBy: [...(query.orderBy ?? []), ...added] });
    },
    limit: (count) => change({ limit: count }),
    offset: (count) => change({ offset: count }),
    build: () => ({ ...query }),
  };
  return builder;
}
