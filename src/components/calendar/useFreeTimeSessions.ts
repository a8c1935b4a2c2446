import { useEffect, useState } from 'react';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import type { FreeTimeSection } from './dayLayout';

export interface AvailableSession {
  id: string;
}

export type GetSessionsInRange = (
  start: string,
  end: string,
) => Promise<{
  data?: { event?: { sessions?: readonly AvailableSession[] | null } | null };
  error?: unknown;
}>;

type SessionsBySection = ReadonlyMap<string, readonly AvailableSession[]>;

const logger = new Logger('CalendarList');

/** The shortest free time for which sessions are loaded. Attendees don't look for a session to fill less. */
const MIN_GAP_MINUTES = 45;

async function fetchFreeTimeSessions(
  sections: readonly FreeTimeSection[],
  getSessionsInRange: GetSessionsInRange,
): Promise<SessionsBySection> {
  const lookUp = async ({ id, startTime, endTime }: FreeTimeSection) => {
    const { data, error } = await getSessionsInRange(startTime, endTime);
    if (error) logger.error(`Error fetching sessions available during free time: ${error}`);
    return [id, data?.event?.sessions ?? []] as const;
  };
  return new Map(
    await Promise.all(sections.filter(({ duration }) => duration >= MIN_GAP_MINUTES).map(lookUp)),
  );
}

/**
 * Returns the sessions that start in each free time, by the id of its section. Responses for former sections are
 * ignored.
 */
export function useFreeTimeSessions(
  sections: readonly FreeTimeSection[],
  getSessionsInRange?: GetSessionsInRange,
): SessionsBySection {
  const [sessions, setSessions] = useState<SessionsBySection>(() => new Map());
  useEffect(() => {
    if (!getSessionsInRange) return;
    let isCurrent = true;
    fetchFreeTimeSessions(sections, getSessionsInRange).then(
      (found) => isCurrent && setSessions(found),
      (error) => logger.error(`Error fetching free time sessions: ${toError(error).message}`),
    );
    return () => {
      isCurrent = false;
    };
  }, [sections, getSessionsInRange]);
  return sessions;
}
