import { useCallback, useEffect, useState } from 'react';
import { useAppState } from '@/components/device/useAppState';
import { useMarkAsRead } from '@/shared/announcements/useMarkAsRead';
import { type Announcement, awaitsAnswer } from './announcementRows';

/**
 * Collects the announcements that the user has seen. Marks them as read only when the user leaves the screen or the
 * app, so that the list shows them as unread until then.
 */
export function useMarkSeenAsRead(attendeeId: string | null | undefined, isOffline: boolean) {
  const mark = useMarkAsRead(attendeeId, isOffline);
  const [seenIds] = useState(() => new Set<string>());
  const markAsRead = useCallback((ids = [...seenIds]) => mark(ids), [mark, seenIds]);

  useEffect(() => () => void markAsRead(), [markAsRead]);
  const { isActive } = useAppState({ didBecomeInactive: () => void markAsRead() });

  const collect = useCallback(
    (seen: Announcement[]) => {
      if (!isActive) return;
      for (const announcement of seen) if (!awaitsAnswer(announcement)) seenIds.add(announcement.id);
    },
    [isActive, seenIds],
  );

  return { collect, markAsRead };
}
