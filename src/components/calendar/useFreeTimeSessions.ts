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

/** In minutes. Nobody looks for a session to fill a shorter gap. */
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

/** The sessions that start in each gap, by its id. An answer about gaps that have changed since is dropped. */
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
