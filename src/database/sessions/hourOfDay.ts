import type { Expression } from '@/platform/documentDatabase';
import { anyOf } from '../conditions';
import { queryBuilder, quoted } from '../queryBuilder';

/**
 * For hours that start 15, 30 or 45 minutes past: regular expressions for their minutes before the next full hour,
 * and for those after it.
 */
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
 * Matches times in the hour that starts at `hour` in UTC. In time zones that are half an hour off, hours start at
 * half past in UTC: 6.5 stands for 6:30 to 7:29.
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
