import { createContext, useContext } from 'react';
import type { AllQuestions } from '@/graphql/operations/liveQA';
import type { SortKey } from '@/shared/liveQA/constants';
import type { SessionIds } from '@/shared/liveQA/liveQAHooks';
import type { LimitBanner } from '../approveLimit';

/** What the moderator's screen shares with its tabs. */
export interface Moderation extends SessionIds {
  attendeeId?: string | null;
  data: AllQuestions | null;
  /** Renders the questions as they are in the cache now. */
  redraw: () => unknown;
  sortKey: SortKey;
  isOnline: boolean;
  isAutoModerated: boolean;
  didSessionEnd: boolean;
  hasReachedLimitation: boolean;
  banner?: LimitBanner;
  badged: boolean;
  clearBadge: () => void;
}

export const QAContext = createContext<Moderation | undefined>(undefined);

export function useModeration(): Moderation {
  const moderation = useContext(QAContext);
  if (!moderation) throw new Error('useModeration() can only be used inside a QAContext');
  return moderation;
}
