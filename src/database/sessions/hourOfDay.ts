import type { Expression } from '@/platform/documentDatabase';
import { anyOf } from '../conditions';
import { queryBuilder, quoted } from '../queryBuilder';

/** By the minute at which an hour begins: how the minutes up to the next full hour start, and those after it. */
const SPLIT_HOURS: Record<number, [before: string[], after: string[]]> = {
  15: [
    ['1[5-9]', '[2-5]'],
    ['0', '1[0-4]'],
  ],
  30: [['[3-5]'], ['[0-2]']],
  45: [
    ['4[5-9]', '5'],
    ['[0-3]', '4[0-4]'],
  ],
};

/**
 * For times in the hour that begins then, in UTC. Seen from a zone that is half an hour off, hours begin at
 * half past: 6.5 lasts from 6:30 to 7:29.
 */
export function isInHour(field: string, hour: number): Expression | undefined {
  const fullHour = Math.floor(hour);
  const [before, after] = SPLIT_HOURS[(hour - fullHour) * 60] ?? [[''], []];
  const patterns = [
    ...before.map((minutes) => `${fullHour}:${minutes}`),
    ...after.map((minutes) => `${(fullHour + 1) % 24}:${minutes}`),
  ];
  return anyOf(
    ...patterns.map((pattern) => queryBuilder.expression(`${field} REGEX ${quoted(`T[0]?${pattern}`)}`)),
  );
}
