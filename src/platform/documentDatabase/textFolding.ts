import type { StoredDocument } from './types';

const PLAIN = /^[ -~]*$/;
const ACCENTS = /[\u0300-\u036f]/g;
const VARIANTS = /[\p{Cc}ßæœøłđðþıς“”„‘’‚–—]/gu;
const PLAIN_FORMS: Record<string, string> = {
  ß: 'ss',
  æ: 'ae',
  œ: 'oe',
  ø: 'o',
  ł: 'l',
  đ: 'd',
  ð: 'd',
  þ: 'th',
  ı: 'i',
  ς: 'σ',
  '“': '"',
  '”': '"',
  '„': '"',
  '‘': "'",
  '’': "'",
  '‚': "'",
  '–': '-',
  '—': '-',
};

/** Returns a text without case, accents and the like, for comparisons: "Élan" becomes "elan". */
export function fold(text: string): string {
  if (PLAIN.test(text)) return text.toLowerCase();
  const letters = text.normalize('NFKD').replace(ACCENTS, '').normalize('NFC');
  return letters.toLowerCase().replace(VARIANTS, (character) => PLAIN_FORMS[character] ?? ' ');
}

/** Separates the folded text from the original in a sort key. Folded texts never contain it. */
export const SORT_KEY_SEPARATOR = '\u0001';

/**
 * Returns the key by which a text is sorted and compared: case and accents only matter between otherwise equal texts.
 * Different texts have different keys.
 */
export function toSortKey(text: string): string {
  const folded = foldForSorting(text);
  return folded === undefined ? text : `${folded}${SORT_KEY_SEPARATOR}${text}`;
}

/** Returns the sort key of a field's value, as the SQL of `fieldSortKeySql` does. */
export function getValueSortKey(value: unknown): string | number | null {
  if (typeof value === 'string') return toSortKey(value);
  if (typeof value === 'number') return value;
  if (typeof value === 'boolean') return Number(value);
  return value == null ? null : JSON.stringify(value);
}

/** Returns the folded texts of a document's fields, without those that need no folding. */
export function foldTexts(document: StoredDocument): Record<string, string> | null {
  let texts: Record<string, string> | null = null;
  for (const field in document) {
    const value = document[field];
    const folded = typeof value === 'string' ? foldForSorting(value) : undefined;
    if (folded === undefined) continue;
    texts ??= {};
    texts[field] = folded;
  }
  return texts;
}

// Matches texts that are sorted correctly without folding, such as ids and times, which are most of the texts in
// documents.
const IN_ORDER = /^(?:[ -@[-~]*|\d{4}-\d\d-\d\dT[\d:.+-]*Z?)$/;
// Longer texts are not folded, because lists aren't sorted by them.
const MAX_SORTED_LENGTH = 200;

function foldForSorting(text: string): string | undefined {
  if (IN_ORDER.test(text) || (text.length > MAX_SORTED_LENGTH && !text.includes(SORT_KEY_SEPARATOR)))
    return undefined;
  const folded = fold(text);
  return folded === text ? undefined : folded;
}

// Characters of languages without spaces between words (Thai, Lao, Burmese, Khmer, Japanese, Chinese), or with few
// (Korean).
const UNSPACED =
  '\\u0e00-\\u0eff\\u1000-\\u109f\\u1780-\\u17ff\\u3005-\\u3007\\u3040-\\u30ff\\u31f0-\\u31ff\\u3400-\\u4dbf\\u4e00-\\u9fff\\uac00-\\ud7af\\uf900-\\ufaff\\u{20000}-\\u{3ffff}';
const UNSPACED_RUN = new RegExp(`[${UNSPACED}]+`, 'gu');
const SEARCHED_WORD = new RegExp(`[${UNSPACED}]+|[^\\s"${UNSPACED}]+`, 'gu');
const LETTER_OR_DIGIT = /[\p{L}\p{N}]/u;

// Letters that SQLite's full-text search folds differently from `fold`, and all characters of other scripts than Latin.
const UNUSUAL = /[ª²³¹¼-¾ÆÐØÞßæðøþĐđıĲĳĿ-łŉŒœǄ-ǌǠ-ǣǮǯǱ-ǳǼ-ǿ\u0250-\u200f\u205f-\u20ab\u20ad-\uffff]/;

/** Whether SQLite splits a text into the right words without `toIndexedWords`. */
export const canSqliteTokenize = (text: string): boolean => !UNUSUAL.test(text);

/**
 * Returns the words of a text for the full-text index. Text without spaces is split into overlapping pairs of
 * characters.
 */
export const toIndexedWords = (text: string): string =>
  fold(text).replace(UNSPACED_RUN, (run) => ` ${toPairs(run).join(' ')} `);

/**
 * Returns a full-text condition for each word of a search term. Each also matches longer words that begin with the
 * word.
 */
export function toSearchedWords(term: string): string[] {
  const words = fold(term).match(SEARCHED_WORD) ?? [];
  return words.filter((word) => LETTER_OR_DIGIT.test(word)).map((word) => `"${toSearchedPhrase(word)}"*`);
}

function toSearchedPhrase(word: string): string {
  return word.replace(UNSPACED_RUN, (run) => {
    const pairs = toPairs(run);
    return (pairs.length > 1 ? pairs.slice(0, -1) : pairs).join(' ');
  });
}

/** Splits "ABC" into "AB", "BC" and "C". Because of the last one, a search for a single character finds it, too. */
function toPairs(run: string): string[] {
  const characters = [...run];
  return characters.map((character, index) => character + (characters[index + 1] ?? ''));
}
