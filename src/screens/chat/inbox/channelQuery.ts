import type { ChannelFilters, ChannelSort } from 'stream-chat';
import { MESSAGING_TYPE } from '@/database/people/attendeeConstants';

/** Finds the user's one-to-one conversations that have messages. */
export const getChannelFilter = (chatUserId: string): ChannelFilters => ({
  type: { $in: [MESSAGING_TYPE.ATTENDEE_MESSAGING] },
  members: { $in: [chatUserId] },
  last_message_at: { $gte: '2020-10-10T16:01:49.27673Z' },
});

export const CHANNEL_SORT: ChannelSort = [{ last_message_at: -1 }, { updated_at: -1 }];
