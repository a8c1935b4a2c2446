import type { useLocale } from '@/localization/localeContext';

type FormatRange = ReturnType<typeof useLocale>['formatDateTimeRange'];

type Time = string | null | undefined;

const inFormat =
  (options: Parameters<FormatRange>[2]) => (formatDateTimeRange: FormatRange, start: Time, end: Time) =>
    start && end ? formatDateTimeRange(start, end, options) : '';

/** The line under a card's title. */
export const formatSubtitle = inFormat({
  weekday: 'short',
  month: 'numeric',
  day: '2-digit',
  hour: 'numeric',
  minute: '2-digit',
  timeZoneName: 'short',
});

/** The same for screen readers. */
export const formatA11yDate = inFormat({
  weekday: 'long',
  month: 'long',
  day: 'numeric',
  year: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  timeZoneName: 'long',
});
