import { useState } from 'react';
import { BLOCK_TYPES } from '@/components/constants';
import { useEventContext } from '@/database/eventContext';
import type { CommunityTabTarget } from '@/navigation/actions/tabActions';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNetInfo } from '@/services/network';
import {
  type BlockType,
  displayableCommunityBlocks,
  isCommunityTabDisplayable,
} from '@/shared/contentVisibility/visibilityRules';
import { useAttendeeRecommendations } from '@/shared/people/useAttendeeRecommendations';
import { useUserWithAppConfig } from '@/shared/people/useUserWithAppConfig';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';

/** Returns the screen that the tab opens. If the community consists of a single list, that is the list itself. */
function findTarget([first, ...others]: BlockType[]): CommunityTabTarget {
  if (others.length > 0) return 'Community';
  if (first === BLOCK_TYPES.ATTENDEE) return 'Attendees';
  return first === BLOCK_TYPES.DISCUSSIONS ? 'Discussions' : 'Community';
}

/** Returns whether the user has a community tab, and the function that opens it. */
export function useCommunityTab() {
  const { environment, eventId } = useEventContext();
  const { data, previousData } = useUserWithAppConfig(eventId);
  const { appConfig, user } = (data ?? previousData)?.event ?? {};
  const { isInternetReachable } = useNetInfo();
  const { attendeeRecommendations, hasFailed, refetchRecommendations } = useAttendeeRecommendations(
    eventId,
    // In standby, the query keeps its last recommendations. Without them, the tab might open another screen.
    isInternetReachable ? 'cache-and-network' : 'standby',
    true,
    Boolean(user?.attendeeId),
  );
  const target = findTarget(displayableCommunityBlocks(appConfig ?? {}, user, attendeeRecommendations));
  // The community screen requests the recommendations whenever it opens. While the tab opens another screen, failed
  // requests are repeated here.
  useRetryAfterFailure(hasFailed && target !== 'Community', refetchRecommendations);
  // The tab's stack starts with the community screen, so that is the opened one until `openTarget` is called.
  const [openedTarget, setOpenedTarget] = useState<CommunityTabTarget>('Community');

  return {
    isDisplayable: isCommunityTabDisplayable(appConfig?.features, appConfig?.contentVisibility, user),
    targetChanged: target !== openedTarget,
    openTarget() {
      setOpenedTarget(target);
      NavigationActions.navigateToCommunityTab(environment, eventId, target, true);
    },
  };
}
