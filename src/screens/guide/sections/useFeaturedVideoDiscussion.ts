import { useCallback, useEffect, useMemo } from 'react';
import { useAppState } from '@/components/device/useAppState';
import { useQuery } from '@/graphql/client';
import { GET_FEATURED_DISCUSSION } from '@/graphql/operations/discussions';
import { useLocale } from '@/localization/LocaleContext';
import { useNetInfo } from '@/services/network';
import {
  DISCUSSION_REFRESH_INTERVAL,
  DiscussionStatus,
  getTextStatus,
  type TimeFrame,
} from '@/shared/discussions/textStatus';
import { tryFetch } from '@/shared/refetch/tryFetch';
import type { GuideEvent } from '../guideQuery';

interface Discussion {
  type?: string | null;
  textStatus?: string | null;
  textCustomTimeFrameEnabled?: boolean | null;
  textStartDate?: string | null;
  textEndDate?: string | null;
}

/** Returns the discussion with the status and times of its text chat, or undefined once the chat is over. */
function whileOpen<Featured extends Discussion>(discussion: Featured, event: TimeFrame) {
  const own = { startDate: discussion.textStartDate, endDate: discussion.textEndDate };
  const stored = Object.values(DiscussionStatus).find((status) => status === discussion.textStatus);
  const textStatus = getTextStatus(stored, discussion.type ?? '', event, own);
  if (!textStatus || textStatus === DiscussionStatus.OVER) return undefined;
  const { startDate, endDate } = discussion.textCustomTimeFrameEnabled ? own : event;
  return { ...discussion, textStatus, textStartDate: startDate, textEndDate: endDate };
}

/**
 * Returns the featured discussion. Logged-in attendees get the service's version, which is polled while the guide is
 * visible; until it arrives, and for everyone else, the synced copy on the phone is used.
 */
export function useFeaturedVideoDiscussion(
  { appConfig, featuredDiscussion: local, startDate, endDate }: GuideEvent,
  { isLoggedIn, isLookedAt }: { isLoggedIn: boolean; isLookedAt: boolean },
) {
  const { locale } = useLocale();
  const { isInternetReachable } = useNetInfo();
  const isFeatured = Boolean(appConfig?.features?.VIDEO_DISCUSSIONS?.isEnabled && local?.isFeatured);
  const isAsked = isFeatured && isLoggedIn;
  const query = useQuery(GET_FEATURED_DISCUSSION, {
    variables: { locale },
    context: { clientName: 'video-discussions' },
    skip: !isAsked,
    notifyOnNetworkStatusChange: false,
  });
  const { startPolling, stopPolling, refetch: askAgain } = query;

  const isPolled = isAsked && isLookedAt && Boolean(isInternetReachable);
  useEffect(() => {
    if (!isPolled) return;
    startPolling(DISCUSSION_REFRESH_INTERVAL);
    return stopPolling;
  }, [isPolled, startPolling, stopPolling]);

  const refetch = useCallback(() => {
    if (isAsked) tryFetch(askAgain);
  }, [isAsked, askAgain]);
  useAppState({ didBecomeActive: refetch });

  const remote = isAsked ? query.data?.getFeaturedDiscussion : undefined;
  const discussion = useMemo(() => {
    if (!isFeatured || !local) return undefined;
    return whileOpen(remote ?? { ...local, type: local.discussionType }, { startDate, endDate });
  }, [isFeatured, remote, local, startDate, endDate]);
  return { discussion, refetch };
}
