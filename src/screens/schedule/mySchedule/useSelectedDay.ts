import { useEffect, useRef, useState } from 'react';
import { track } from '@/account/analytics/track';
import { useNavigation } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { clampDate, isBetween, isValidDate } from '@/services/dates';

interface Selection {
  timezone: string;
  /** What the route asks for. */
  requested?: string;
  /** How often it has asked since a day was chosen here. */
  requests?: number;
  /** The start of the day, or any time in it. */
  day?: string;
  /** The time that another screen wants shown. */
  sessionDate?: string;
  /** Nobody has asked for the day. */
  isByClock?: boolean;
  /** The schedule has had something on the day. */
  wasListed?: boolean;
}

const findNearest = (dates: readonly string[], day: string): string | undefined => {
  const distance = (date: string) => Math.abs(Date.parse(date) - Date.parse(day));
  return [...dates].sort((one, other) => distance(one) - distance(other))[0];
};

/** The day that the schedule shows: the one asked for by the route or by a press, until then the closest to now. */
export function useSelectedDay(dates: readonly string[], now: string, timezone: string, isInFront: boolean) {
  const { eventId } = useEventContext();
  const navigation = useNavigation();
  const { selectedSessionDate = null } = useNavigationParams('Schedule');
  const requested = selectedSessionDate && isValidDate(selectedSessionDate) ? selectedSessionDate : undefined;
  const [selection, select] = useState<Selection>({ timezone });
  const { day, sessionDate } = selection;
  const [first] = dates;
  const closest = first && clampDate(now, first, dates.at(-1) ?? first);
  // The tab stays open overnight.
  const isOutdated = day && closest && selection.isByClock && !isBetween(day, closest, closest, timezone);
  const isListed = day && dates.some((date) => isBetween(day, date, date, timezone));

  if (requested !== selection.requested) {
    const requests = (selection.requests ?? 0) + 1;
    select(
      requested
        ? { timezone, requested, requests, day: requested, sessionDate: requested }
        : { ...selection, requested },
    );
  } else if (timezone !== selection.timezone) {
    // The start of a day in one zone may lie on the day before in another.
    select({ timezone, requested, day: sessionDate, sessionDate });
  } else if (closest && (!day || isOutdated)) {
    select({ ...selection, day: closest, isByClock: true });
  } else if (isListed && !selection.wasListed) {
    select({ ...selection, wasListed: true });
  } else if (closest && day && !isListed && selection.wasListed && !selection.isByClock) {
    // The last thing on the chosen day has been cancelled or moved.
    select({ timezone, requested, day: findNearest(dates, day) });
  }

  // So that the same time, asked for again, is a change.
  const isServed = !sessionDate || !isInFront;
  useEffect(() => {
    if (requested && isServed) navigation.setParams({ selectedSessionDate: null });
  }, [requested, isServed, navigation]);

  const previousDay = useRef<string>(null);
  useEffect(() => {
    if (!day) return;
    track({ id: 'schedule_day_selected', date: day, prevDate: previousDay.current, query: null }, eventId);
    previousDay.current = day;
  }, [day, eventId]);

  const selectDay = (date: string) => select({ timezone, requested, day: date });

  return { day, sessionDate, requests: selection.requests, selectDay };
}
