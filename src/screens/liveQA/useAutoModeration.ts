import { useEffect, useRef } from 'react';
import type { SessionSettings } from '@/graphql/operations/liveQA';
import { LiveQAConfig } from '@/shared/liveQA/LiveQAConfig';

/** Whether questions need no approval. Settings that don't tell leave it as the screen last knew it. */
export function useAutoModeration(settings?: SessionSettings): boolean {
  const known = useRef(false);
  known.current = settings?.autoModerationEnabled ?? known.current;
  const isAutoModerated = known.current;
  useEffect(() => LiveQAConfig.getInstance().setAutoModerationStatus(isAutoModerated), [isAutoModerated]);
  return isAutoModerated;
}
