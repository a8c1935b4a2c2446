import { useEffect, useRef } from 'react';
import { useEventContext } from '@/database/eventContext';
import { onReplicationStop } from '@/platform/documentDatabase';

/** Calls `onStop` whenever a replication of the open event's database has ended. */
export function useReplicationStop(onStop: () => void): void {
  const { eventDatabase } = useEventContext();
  const latest = useRef(onStop);
  latest.current = onStop;
  useEffect(
    () =>
      onReplicationStop(({ databaseName }) => {
        if (databaseName === eventDatabase.name) latest.current();
      }),
    [eventDatabase],
  );
}
