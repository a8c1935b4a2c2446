import type { Session } from './session';

export type DayRow = { kind: 'day'; key: string } | { kind: 'session'; key: string; session: Session };

/** The sessions, each day under its own name. They come in the order of their start. */
export function toDayRows(sessions: readonly Session[], nameDay: (startTime: string) => string): DayRow[] {
  const rows: DayRow[] = [];
  let lastDay: string | undefined;
  let lastStart: string | null = null;
  for (const session of sessions) {
    const { id, startTime } = session;
    // Many start together.
    const day = !startTime || startTime === lastStart ? lastDay : nameDay(startTime) || lastDay;
    if (day && day !== lastDay) rows.push({ kind: 'day', key: day });
    lastDay = day;
    lastStart = startTime;
    rows.push({ kind: 'session', key: id, session });
  }
  return rows;
}
