// On iOS `formatToParts` only cuts the text at each character that is no letter or digit, so that "GMT+5:30"
// and "Central European Time" fall apart. What is here finds a zone's name without it.

import { createIntlDateTimeFormatter } from '../intlFormatters';
import type { DateTimeOptions } from './dateTimeOptions';

type Part = Intl.DateTimeFormatPart;

/** The formatter's name for the zone at that date: the words that a year gains by it, and a time has too. */
export function formatZoneName(
  date: Date,
  locale: string,
  { timeZone, timeZoneName }: DateTimeOptions,
): string {
  const write = (fields: DateTimeOptions) =>
    createIntlDateTimeFormatter(locale, { ...fields, timeZone }).format(date);
  const namedTime = write({ hour: 'numeric', minute: 'numeric', timeZoneName });
  return write({ year: 'numeric', timeZoneName })
    .replace(write({ year: 'numeric' }), '')
    .replace(/^[\s,،]+|[\s,،]+$/g, '')
    .replace(/^\((.+)\)$/, '$1')
    .split(' ')
    .filter((word) => namedTime.includes(word))
    .join(' ');
}

/** Puts one part with the label in the place of whatever parts spell the zone's name. */
export function withZonePart(parts: Part[], name: string, label: string): Part[] {
  const start = parts
    .map(({ value }) => value)
    .join('')
    .lastIndexOf(name);
  if (start < 0) return parts;
  return [
    ...slice(parts, 0, start),
    { type: 'timeZoneName', value: label },
    ...slice(parts, start + name.length),
  ];
}

/** The parts of a stretch of the text. */
function slice(parts: Part[], start: number, end = Infinity): Part[] {
  let offset = 0;
  return parts.flatMap((part) => {
    const value = part.value.slice(Math.max(0, start - offset), Math.max(0, end - offset));
    offset += part.value.length;
    return value ? [{ ...part, value }] : [];
  });
}
