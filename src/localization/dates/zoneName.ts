// Hermes on iOS doesn't mark the zone's name in `formatToParts`. It splits the text at each character that is no
// letter or digit, and with it names such as "GMT+5:30". This module finds the name by comparing formatted texts.
// Remove it when Hermes returns a `timeZoneName` part on iOS.

import { createIntlDateTimeFormatter } from '../intlFormatters';
import type { DateTimeOptions } from './dateTimeOptions';

type Part = Intl.DateTimeFormatPart;

/**
 * Returns the formatter's name for the zone at that date: the words that `timeZoneName` adds to a formatted year, and
 * that a formatted time contains, too.
 */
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

/** Replaces the parts that spell the zone's name by a single part with the label. */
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

/** Returns the parts between two positions in the text, and cuts those at the ends. */
function slice(parts: Part[], start: number, end = Infinity): Part[] {
  let offset = 0;
  return parts.flatMap((part) => {
    const value = part.value.slice(Math.max(0, start - offset), Math.max(0, end - offset));
    offset += part.value.length;
    return value ? [{ ...part, value }] : [];
  });
}
