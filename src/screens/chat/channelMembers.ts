import type { Channel, ChannelMemberResponse } from 'stream-chat';
import { MESSAGING_TYPE } from '@/database/people/attendeeConstants';

export const GROUP_PARTICIPANT_LIMIT = 20;

export const isGroupChannel = (channel?: Pick<Channel, 'type'>): boolean =>
  channel?.type === MESSAGING_TYPE.GROUP_MESSAGING;

/** Whether a channel belongs to the messages. The chat client also holds the rooms of discussions. */
export const isConversation = (channel: Pick<Channel, 'type'>): boolean =>
  channel.type === MESSAGING_TYPE.ATTENDEE_MESSAGING || isGroupChannel(channel);

/** The members who are attendees, the user among them. */
export function getGroupChannelMembers(members: Record<string, ChannelMemberResponse>) {
  const attendees = Object.values(members).flatMap(({ user }) =>
    user?.attendeeId ? { id: user.attendeeId, name: user.name ?? '' } : [],
  );
  return { attendeeNames: attendees.map(({ name }) => name), attendeeIds: attendees.map(({ id }) => id) };
}
