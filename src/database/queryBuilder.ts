import {
  buildQuery,
  type Expression,
  expression,
  fullTextSearch,
  JOIN_TYPE,
  type QueryBuilder,
} from '@/platform/documentDatabase';
import { filterStrings } from '@/services/lists';

/** The database's query language, as the query namespaces write it. */
export const queryBuilder = { buildQuery, expression, fullTextSearch, JOIN_TYPE };

/** A text value as it stands in an expression. Every text that comes from outside goes through here. */
export const quoted = (text: string): string => `"${text.replace(/[\\/"]/g, '\\$&')}"`;

/** The values often come out of documents, many at once: one that is no text matches nothing, and spares the rest. */
export const exprKeyInArray = (field: string, values: string[]) =>
  expression(`${field} IN [${filterStrings(values).map(quoted).join(', ')}]`);

/** Most queries want whole documents. */
export const selectDocuments = (filter: Expression): QueryBuilder => buildQuery().select('*').where(filter);
