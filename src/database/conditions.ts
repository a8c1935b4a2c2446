import type { Expression } from '@/platform/documentDatabase';
import { queryBuilder, quoted } from './queryBuilder';

/**
 * Formats a value for a query. All values except numbers, booleans and null are quoted, so that a value from a
 * document can't change the query.
 */
const toLiteral = (value: unknown): string =>
  typeof value === 'string' || (typeof value === 'object' && value) ? quoted(String(value)) : String(value);

export const compare = (
  field: string,
  operator: '==' | '!=' | '>' | '>=' | '<' | '<=',
  value: string | number | boolean | null,
): Expression => queryBuilder.expression(`${field} ${operator} ${toLiteral(value)}`);

export const equals = (field: string, value: string | number | boolean | null): Expression =>
  compare(field, '==', value);

/** Matches documents in which the field is a list that contains the value. */
export const includes = (field: string, value: string): Expression =>
  queryBuilder.expression(`${field} CONTAINS ${quoted(value)}`);

/** A condition, or a falsy value for one that doesn't apply. */
type Optional = Expression | undefined | null | false | '' | 0;

export function allOf(first: Expression, ...others: Optional[]): Expression;
export function allOf(...conditions: Optional[]): Expression | undefined;
export function allOf(...conditions: Optional[]): Expression | undefined {
  const [first, ...others] = conditions.filter((condition) => !!condition);
  return others.reduce((all, other) => all?.and(other), first);
}

export function anyOf(first: Expression, ...others: Optional[]): Expression;
export function anyOf(...conditions: Optional[]): Expression | undefined;
export function anyOf(...conditions: Optional[]): Expression | undefined {
  const [first, ...others] = conditions.filter((condition) => !!condition);
  return others.reduce((any, other) => any?.or(other), first);
}
