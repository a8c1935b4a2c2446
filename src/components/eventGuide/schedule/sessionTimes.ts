import { SESSION_TIME, SPOKEN_SESSION_TIME } from '@/localization/dates/timeFormats';
import type { useLocale } from '@/localization/LocaleContext';

type FormatRange = ReturnType<typeof useLocale>['formatDateTimeRange'];

type Time = string | null | undefined;

const inFormat =
  (options: Parameters<FormatRange>[2]) => (formatDateTimeRange: FormatRange, start: Time, end: Time) =>
    start && end ? formatDateTimeRange(start, end, options) : '';

/** Returns the time of a session for the line below a card's title. */
export const formatSubtitle = inFormat(SESSION_TIME);

/** Returns the time of a session for screen readers. */
export const formatA11yDate = inFormat(SPOKEN_SESSION_TIME);
