import { BLOCK_TYPES } from '@/components/constants';

const { ATTENDEE, DISCUSSIONS, RECOMMENDATIONS, PROFILE, CONNECTIONS } = BLOCK_TYPES;

export const COMMUNITY_BLOCKS = [ATTENDEE, DISCUSSIONS, RECOMMENDATIONS, PROFILE, CONNECTIONS] as const;

export type CommunityBlock = (typeof COMMUNITY_BLOCKS)[number];

const INVITATIONS_FIRST = [ATTENDEE, CONNECTIONS, DISCUSSIONS, RECOMMENDATIONS, PROFILE] as const;

/** Returns the blocks from top to bottom. If there are unanswered invitations, the block of connections moves up. */
export function orderBlocks(
  isShown: Record<CommunityBlock, boolean>,
  hasPendingRequests: boolean,
): CommunityBlock[] {
  const order: readonly CommunityBlock[] = hasPendingRequests ? INVITATIONS_FIRST : COMMUNITY_BLOCKS;
  return order.filter((block) => isShown[block]);
}
