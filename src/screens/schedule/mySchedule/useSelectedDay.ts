import { useEffect, useRef, useState } from 'react';
import { track } from '@/account/analytics/track';
import { useNavigation } from '@/components/navigationAccessors';
import { useEventContext } from '@/database/eventContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { clampDate, isInstant } from '@/services/dates';

interface Selection {
  timezone: string;
  /** What the route asked for when this was selected. */
  requested?: string;
  /** The start of the day, or any time in it. */
  day?: string;
  /** The time that another screen wants shown. */
  sessionDate?: string;
}

/** The day that the schedule shows: the one asked for by the route or by a press, at first the closest to now. */
export function useSelectedDay(dates: readonly string[], now: string, timezone: string) {
  const { eventId } = useEventContext();
  const navigation = useNavigation();
  const { selectedSessionDate = null } = useNavigationParams('Schedule');
  const requested = selectedSessionDate && isInstant(selectedSessionDate) ? selectedSessionDate : undefined;
  const [selection, select] = useState<Selection>({ timezone });
  const { day, sessionDate } = selection;
  const [first] = dates;

  if (requested !== selection.requested) {
    select({ timezone, requested, day: requested ?? day, sessionDate: requested });
  } else if (timezone !== selection.timezone) {
    // The start of a day in one zone may lie on the day before in another.
    select({ timezone, requested, day: sessionDate, sessionDate });
  } else if (!day && first) {
    select({ ...selection, day: clampDate(now, first, dates.at(-1) ?? first) });
  }

  const previousDay = useRef<string>(null);
  useEffect(() => {
    if (!day) return;
    track({ id: 'schedule_day_selected', date: day, prevDate: previousDay.current, query: null }, eventId);
    previousDay.current = day;
  }, [day, eventId]);

  function selectDay(date: string) {
    select({ timezone, requested, day: date });
    // So that the same time, asked for again, is a change.
    if (requested) navigation.setParams({ selectedSessionDate: null });
  }

  return { day, sessionDate, selectDay };
}
