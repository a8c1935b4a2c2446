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

/** The text as people compare it: "Élan" and "elan" are the same. */
export function fold(text: string): string {
  if (PLAIN.test(text)) return text.toLowerCase();
  const letters = text.normalize('NFKD').replace(ACCENTS, '').normalize('NFC');
  return letters.toLowerCase().replace(VARIANTS, (character) => PLAIN_FORMS[character] ?? ' ');
}

/** Stands between a folded text and the text itself. No folded text holds it. */
export const SORT_KEY_SEPARATOR = '\u0001';

/** Sorted by these keys, texts stand as people expect; equal keys mean equal texts. */
export function toSortKey(text: string): string {
  const folded = foldForSorting(text);
  return folded === undefined ? text : `${folded}${SORT_KEY_SEPARATOR}${text}`;
}

/** What a document that holds the value in a field is sorted by: the counterpart of `fieldSortKeySql`. */
export function getValueSortKey(value: unknown): string | number | null {
  if (typeof value === 'string') return toSortKey(value);
  if (typeof value === 'number') return value;
  if (typeof value === 'boolean') return Number(value);
  return value == null ? null : JSON.stringify(value);
}

/** The folded texts of a document's fields, where they differ from the texts themselves. */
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

// Most texts in documents are ids and times, which stand right as they are.
const IN_ORDER = /^(?:[ -@[-~]*|\d{4}-\d\d-\d\dT[\d:.+-]*Z?)$/;
// Whatever is longer is read, not sorted.
const MAX_SORTED_LENGTH = 200;

function foldForSorting(text: string): string | undefined {
  if (IN_ORDER.test(text) || (text.length > MAX_SORTED_LENGTH && !text.includes(SORT_KEY_SEPARATOR)))
    return undefined;
  const folded = fold(text);
  return folded === text ? undefined : folded;
}

// Thai, Lao, Burmese, Khmer, Japanese and Chinese have no blanks between words, and Korean few.
const UNSPACED =
  '\\u0e00-\\u0eff\\u1000-\\u109f\\u1780-\\u17ff\\u3005-\\u3007\\u3040-\\u30ff\\u31f0-\\u31ff\\u3400-\\u4dbf\\u4e00-\\u9fff\\uac00-\\ud7af\\uf900-\\ufaff\\u{20000}-\\u{3ffff}';
const UNSPACED_RUN = new RegExp(`[${UNSPACED}]+`, 'gu');
const SEARCHED_WORD = new RegExp(`[${UNSPACED}]+|[^\\s"${UNSPACED}]+`, 'gu');
const LETTER_OR_DIGIT = /[\p{L}\p{N}]/u;

// Letters that SQLite's own search reads otherwise than `fold` does, and all that is not Latin writing.
const UNUSUAL = /[ª²³¹¼-¾ÆÐØÞßæðøþĐđıĲĳĿ-łŉŒœǄ-ǌǠ-ǣǮǯǱ-ǳǼ-ǿ\u0250-\u200f\u205f-\u20ab\u20ad-\uffff]/;

/** Whether SQLite finds the right words in a text without `toIndexedWords`. */
export const canSqliteTokenize = (text: string): boolean => !UNUSUAL.test(text);

/** The words of a text, for the full-text index. Writing without blanks is cut into overlapping pairs. */
export const toIndexedWords = (text: string): string =>
  fold(text).replace(UNSPACED_RUN, (run) => ` ${toPairs(run).join(' ')} `);

/** One full-text condition for each word of a search term. Words may be the beginnings of longer ones. */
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

/** "ABC" gives "AB", "BC" and "C": the last one lets a search for a single character find it. */
function toPairs(run: string): string[] {
  const characters = [...run];
  return characters.map((character, index) => character + (characters[index + 1] ?? ''));
}
