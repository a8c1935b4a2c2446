import type { useLocale } from '@/localization/LocaleContext';

type Toolkit = Pick<ReturnType<typeof useLocale>, 'formatDateOrTimeRange' | 'formatDateRange'>;

const TIME = { hour: 'numeric', minute: '2-digit' } as const;
const WITH_DAYS = { month: 'numeric', day: 'numeric', ...TIME } as const;
const WITH_ZONE = { ...TIME, timeZoneName: 'short' } as const;
const SPOKEN = { month: 'long', day: 'numeric', hour: 'numeric', minute: 'numeric' } as const;

/** Formats the time range of a row. Includes the days only if the range ends on another day. */
export const formatRowTimeRange = ({ formatDateOrTimeRange }: Toolkit, start: string, end: string): string =>
  formatDateOrTimeRange(start, end, WITH_DAYS, WITH_ZONE);

export const formatSpokenTimeRange = ({ formatDateRange }: Toolkit, start: string, end: string): string =>
  formatDateRange(start, end, SPOKEN);
