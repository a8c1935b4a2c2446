/*
 * Turns the text of a filter expression into a tree of conditions, in two passes. The text is
 * first cut into tokens, and a recursive descent parser then reads them through one shared cursor,
 * `next`. OR is read outside AND, so AND binds more tightly, and brackets start again at the outer
 * level. Text that doesn't fit ends in an `InvalidQueryError`, so a caller gets a complete tree or
 * none.
 */
import { InvalidQueryError } from './errors';

export type Literal = string | number | boolean | null;

/**
 * Field of the documents with the alias. Without an alias, it is a field of the query's own documents, not of a join.
 */
export interface FieldReference {
  alias?: string;
  name: string;
}

export type Comparison = '==' | '!=' | '<' | '<=' | '>' | '>=';

export type Filter =
  | { operator: 'AND' | 'OR'; filters: Filter[] }
  | { operator: Comparison; field: FieldReference; value: Literal | FieldReference }
  | { operator: 'IN'; field: FieldReference; values: Literal[] }
  | { operator: 'LIKE' | 'CONTAINS' | 'REGEX'; field: FieldReference; value: string }
  | { operator: 'LENGTHEQUALTO'; field: FieldReference; value: number };

type Token =
  | { is: 'literal'; value: Literal }
  | { is: 'field'; value: FieldReference }
  | { is: 'symbol'; value: string };

/**
 * Names are put between quotes in SQL by `fieldSql.ts` without escaping, so this pattern must not
 * admit quotes, dots or spaces. Letters of any script are allowed.
 */
const NAME = '[\\p{L}_][\\p{L}\\p{N}_]*';
const FIELD = new RegExp(`^(?:(${NAME})\\.)?(${NAME})$`, 'u');
/**
 * The sticky flag makes a match start exactly at `lastIndex`, so an unknown sign fails instead of
 * being skipped. Two-character symbols come before single ones, or `<=` would be read as `<` and a
 * stray `=`.
 */
const TOKEN = new RegExp(
  [
    String.raw`\s+`,
    String.raw`(?<text>"[^"\\]*(?:\\.[^"\\]*)*"|'[^'\\]*(?:\\.[^'\\]*)*')`,
    String.raw`(?<number>-?\d+(?:\.\d+)?(?:[eE][-+]?\d+)?)`,
    `(?<word>${NAME}(?:\\.${NAME})?)`,
    String.raw`(?<symbol>[=!<>]=|[<>()[\],])`,
  ].join('|'),
  'suy',
);

const CONSTANTS = new Map<string, Literal>([
  ['true', true],
  ['false', false],
  ['null', null],
]);
const COMPARISONS = ['==', '!=', '<', '<=', '>', '>='];
/**
 * Matched with exact case: `and` in lower case is read as a field name.
 */
const KEYWORDS = ['AND', 'OR', 'IN', 'LIKE', 'CONTAINS', 'REGEX', 'LENGTHEQUALTO'];

/**
 * Splits `p.name` into alias `p` and name `name`; plain `name` has an undefined alias. More than
 * one dot doesn't match and throws.
 */
export function parseField(text: string): FieldReference {
  const [, alias, name] = FIELD.exec(text) ?? [];
  if (!name) throw new InvalidQueryError('A field is named by letters, digits and "_", after its alias.');
  return { alias, name };
}

/** Parses an expression. Its texts, numbers and field names are returned as data, never as SQL. */
export function parseFilter(text: string): Filter {
  const tokens = readTokens(text);
  let next = 0;

  const fail = (expected: string): never => {
    throw new InvalidQueryError(`Expected ${expected} at part ${next + 1} of an expression.`);
  };
  const isAt = (symbol: string): boolean => {
    const token = tokens[next];
    return token?.is === 'symbol' && token.value === symbol;
  };
  const take = (symbol: string): boolean => {
    const isThere = isAt(symbol);
    if (isThere) next += 1;
    return isThere;
  };
  const expect = (symbol: string) => take(symbol) || fail(`"${symbol}"`);
  const takeLiteral = (): Literal => {
    const token = tokens[next];
    if (token?.is !== 'literal') return fail('a value');
    next += 1;
    return token.value;
  };

  // Wraps the parts in a node only if there are at least two. `a == 1 OR b == 2 AND c == 3`
  // becomes an OR of `a == 1` and an AND of the other two.
  function readCombined(operator: 'AND' | 'OR', readPart: () => Filter): Filter {
    const first = readPart();
    if (!isAt(operator)) return first;
    const filters = [first];
    while (take(operator)) filters.push(readPart());
    return { operator, filters };
  }
  const readAny = (): Filter => readCombined('OR', readAll);
  const readAll = (): Filter => readCombined('AND', readOne);

  function readOne(): Filter {
    if (take('(')) {
      const filter = readAny();
      expect(')');
      return filter;
    }
    const subject = tokens[next];
    if (subject?.is !== 'field') return fail('a field');
    next += 1;
    return readCondition(subject.value);
  }

  function readCondition(field: FieldReference): Filter {
    const token = tokens[next];
    const operator = token?.is === 'symbol' ? token.value : '';
    next += 1;
    if (isComparison(operator)) {
      // A field on the right compares two fields with each other, as a join needs; anything else
      // has to be a literal.
      const other = tokens[next];
      if (other?.is !== 'field') return { operator, field, value: takeLiteral() };
      next += 1;
      return { operator, field, value: other.value };
    }
    switch (operator) {
      case 'IN':
        return { operator, field, values: readList() };
      case 'LIKE':
      case 'CONTAINS':
      case 'REGEX': {
        const value = takeLiteral();
        return typeof value === 'string' ? { operator, field, value } : fail('a text');
      }
      case 'LENGTHEQUALTO': {
        const value = takeLiteral();
        return typeof value === 'number' ? { operator, field, value } : fail('a number');
      }
      default:
        // Steps back to the part that was taken as the operator, so that the error counts to that
        // part and not to the one after it.
        next -= 1;
        return fail('an operator');
    }
  }

  function readList(): Literal[] {
    const values: Literal[] = [];
    expect('[');
    // An empty list is valid, but a comma before the closing bracket is not, because a value has
    // to follow each comma.
    if (take(']')) return values;
    do values.push(takeLiteral());
    while (take(','));
    expect(']');
    return values;
  }

  const filter = readAny();
  // Catches leftovers such as a surplus `)`, which would otherwise be dropped silently.
  if (next < tokens.length) fail('the end');
  return filter;
}

function readTokens(text: string): Token[] {
  const tokens: Token[] = [];
  let position = 0;
  while (position < text.length) {
    // The expression is shared by all calls, so its position is set before each match and nothing
    // left by an earlier call matters.
    TOKEN.lastIndex = position;
    const match = TOKEN.exec(text);
    if (!match) throw new InvalidQueryError(`An expression has an unknown sign at position ${position}.`);
    position = TOKEN.lastIndex;
    const token = toToken(match.groups ?? {});
    if (token) tokens.push(token);
  }
  return tokens;
}

function toToken({ text, number, word, symbol }: Record<string, string | undefined>): Token | undefined {
  // The match includes its quotes, so even an empty text is truthy here. A backslash only keeps
  // the next character: `\"` gives a quote, and `\n` gives the letter n.
  if (text) return { is: 'literal', value: text.slice(1, -1).replace(/\\(.)/gsu, '$1') };
  if (number) return { is: 'literal', value: Number(number) };
  if (symbol) return { is: 'symbol', value: symbol };
  if (!word) return undefined;
  if (KEYWORDS.includes(word)) return { is: 'symbol', value: word };
  const constant = CONSTANTS.get(word);
  // Compared with undefined because the constants `false` and `null` are falsy themselves.
  return constant === undefined
    ? { is: 'field', value: parseField(word) }
    : { is: 'literal', value: constant };
}

const isComparison = (operator: string): operator is Comparison => COMPARISONS.includes(operator);
