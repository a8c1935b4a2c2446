import { SESSION_TIME, SPOKEN_SESSION_TIME } from '@/localization/dates/timeFormats';
import type { useLocale } from '@/localization/LocaleContext';

type FormatRange = ReturnType<typeof useLocale>['formatDateTimeRange'];

type Time = string | null | undefined;

const inFormat =
  (options: Parameters<FormatRange>[2]) => (formatDateTimeRange: FormatRange, start: Time, end: Time) =>
    start && end ? formatDateTimeRange(start, end, options) : '';

/** The line under a card's title. */
export const formatSubtitle = inFormat(SESSION_TIME);

/** The same for screen readers. */
export const formatA11yDate = inFormat(SPOKEN_SESSION_TIME);
