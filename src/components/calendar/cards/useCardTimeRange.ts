import { useMemo } from 'react';
import { TIME_WITH_ZONE } from '@/localization/dates/timeFormats';
import { useLocale } from '@/localization/LocaleContext';
import { formatRowTimeRange } from '../../scheduleList/timeRanges';

const DAY = { weekday: 'long', month: 'short', day: 'numeric' } as const;

/** Returns an item's times as text for its card, and for screen readers. */
export function useCardTimeRange({ startTime, endTime }: { startTime?: string; endTime?: string }) {
  const locale = useLocale();
  return useMemo(() => {
    if (!startTime || !endTime) return { timeRange: '', timeRangeAccessible: '' };
    const { translate, formatDateTime } = locale;
    return {
      timeRange: formatRowTimeRange(locale, startTime, endTime),
      timeRangeAccessible: translate('Schedule-MySchedule-Card-TimeRange-Accessibility', {
        startDate: formatDateTime(startTime, DAY),
        startTime: formatDateTime(startTime, TIME_WITH_ZONE),
        endDate: formatDateTime(endTime, DAY),
        endTime: formatDateTime(endTime, TIME_WITH_ZONE),
      }),
    };
  }, [locale, startTime, endTime]);
}
