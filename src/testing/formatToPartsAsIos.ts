const { formatToParts } = Intl.DateTimeFormat.prototype;

/**
 * Simulates `formatToParts` of Hermes on iOS, which splits the text at each character that is no letter or digit. The
 * type of each piece is that of the pattern's part with the same index.
 */
export function formatToPartsAsIos(
  this: Intl.DateTimeFormat,
  date?: Date | number,
): Intl.DateTimeFormatPart[] {
  const parts = formatToParts.call(this, date);
  const pattern = parts.flatMap(({ type, value }) =>
    type === 'literal' ? [...value].map(() => type) : [type],
  );
  const text = parts.map(({ value }) => value).join('');
  return (text.match(/[\p{L}\p{N}]+|./gu) ?? []).map((value, index) => ({
    type: (/[\p{L}\p{N}]/u.test(value) && pattern[index]) || 'literal',
    value,
  }));
}
