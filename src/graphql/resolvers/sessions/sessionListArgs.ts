import type { SessionFilter } from '@/database/sessions/sessionFilters';
import { getDeviceTimezone, getUtcOffest } from '@/services/dates';

/** What the user has chosen above a list of sessions. Every further key is one of the planner's own filters. */
interface SessionListFilters {
  dates?: SessionFilter['dates'] | null;
  /** "morning", "afternoon" or "evening". */
  times?: string[] | null;
  category?: string[] | null;
  speakers?: string[] | null;
  locations?: string[] | null;
  [customFilter: string]: unknown;
}

declare module '@/services/gql' {
  interface WholeRecords {
    SessionListFilters: SessionListFilters;
  }
}

/** What lists and pages of sessions take alike. A variable that a screen leaves open may arrive as null. */
export interface SessionListArgs {
  locale?: string | null;
  searchTerm?: string | null;
  indexName?: string | null;
  startOfDay?: string | null;
  endOfDay?: string | null;
  timezone?: string | null;
  limit?: number | null;
  featuredSession?: boolean | null;
  sessionIds?: string[] | null;
  filters?: SessionListFilters | null;
  alwaysFetchEnrolledSessions?: boolean | null;
}

const HOURS = new Map([
  ['morning', [3, 4, 5, 6, 7, 8, 9, 10, 11]],
  ['afternoon', [12, 13, 14, 15, 16, 17]],
  ['evening', [18, 19, 20, 21, 22, 23, 0, 1, 2]],
]);

/** In UTC, as the zone's clocks stand on the first day that is asked for. */
function getHours({ filters, timezone, startOfDay }: SessionListArgs): number[] {
  if (!filters?.times?.length) return [];
  const offset = getUtcOffest(
    timezone ?? getDeviceTimezone(),
    filters.dates?.[0]?.start ?? startOfDay ?? undefined,
  );
  return filters.times.flatMap((bucket) => HOURS.get(bucket) ?? []).map((hour) => (hour + offset + 24) % 24);
}

export function toSessionFilter(args: SessionListArgs): SessionFilter {
  const { dates, times, category, speakers, locations, ...custom } = args.filters ?? {};
  const customFilters = Object.entries(custom).flatMap(([key, options]) =>
    Array.isArray(options) ? [[key, options] as const] : [],
  );
  return {
    searchTerm: args.searchTerm,
    indexName: args.indexName ?? undefined,
    startDate: args.startOfDay ?? undefined,
    endDate: args.endOfDay ?? undefined,
    featuredSession: args.featuredSession ?? false,
    sessionIds: args.sessionIds ?? [],
    alwaysFetchEnrolledSessions: args.alwaysFetchEnrolledSessions ?? false,
    dates: dates ?? [],
    times: getHours(args),
    categories: category ?? [],
    speakers: speakers ?? [],
    locations: locations ?? [],
    customFilters: Object.fromEntries(customFilters),
  };
}
