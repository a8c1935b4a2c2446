const { formatToParts } = Intl.DateTimeFormat.prototype;

/**
 * Hermes on iOS cuts the text at each character that is no letter or digit, and names the pieces by their
 * places in the pattern.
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
