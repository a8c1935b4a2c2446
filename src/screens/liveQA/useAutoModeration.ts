import { useEffect, useRef } from 'react';
import type { SessionSettings } from '@/graphql/operations/liveQA';
import { LiveQAConfig } from '@/shared/liveQA/LiveQAConfig';

/**
 * Whether questions are approved automatically. Pushed and saved settings don't contain this, so the last known value
 * stays.
 */
export function useAutoModeration(settings?: SessionSettings): boolean {
  const known = useRef(false);
  known.current = settings?.autoModerationEnabled ?? known.current;
  const isAutoModerated = known.current;
  useEffect(() => LiveQAConfig.getInstance().setAutoModerationStatus(isAutoModerated), [isAutoModerated]);
  return isAutoModerated;
}
