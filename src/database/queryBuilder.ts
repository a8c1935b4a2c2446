import {
  buildQuery,
  type Expression,
  expression,
  fullTextSearch,
  JOIN_TYPE,
  type QueryBuilder,
} from '@/platform/documentDatabase';
import { filterStrings } from '@/services/lists';

/** Functions to build queries for the document database. */
export const queryBuilder = { buildQuery, expression, fullTextSearch, JOIN_TYPE };

/** Quotes and escapes a string for an expression. Otherwise, strings from outside could change the query. */
export const quoted = (text: string): string => `"${text.replace(/[\\/"]/g, '\\$&')}"`;

/** Matches documents whose field has one of the values. Ignores values from documents that aren't strings. */
export const exprKeyInArray = (field: string, values: string[]) =>
  expression(`${field} IN [${filterStrings(values).map(quoted).join(', ')}]`);

export const selectDocuments = (filter: Expression): QueryBuilder => buildQuery().select('*').where(filter);
