import type { Channel, Event } from 'stream-chat';
import { getGroupChannelMembers } from '../channelMembers';

const FACT_IDS = {
  'message.new': 'sendAttendeeMessage',
  'message.updated': 'editAttendeeMessage',
  'reaction.new': 'attendeeMessageReactionClicked',
  'message.deleted': 'deleteAttendeeMessage',
} as const;

const isReported = (type: string): type is keyof typeof FACT_IDS => type in FACT_IDS;

/** Returns the analytics facts for an event of the channel. Only the attendee's own actions are reported. */
export function getMessagingFacts(
  { type, user, message, reaction }: Event,
  channel: Channel,
  attendeeId: string,
) {
  if (!isReported(type) || user?.attendeeId !== attendeeId) return [];
  const { attendeeIds: participantIds } = getGroupChannelMembers(channel.state.members);
  const about = { attendeeId, entity_id: participantIds.filter((id) => id !== attendeeId).join(',') };
  const people = { senderId: attendeeId, participantIds };
  const data = {
    conversationId: channel.id,
    ...people,
    messageId: message?.id,
    ...(reaction && { reactionType: reaction.type }),
  };
  const action = { id: FACT_IDS[type], ...about, data };
  if (type !== 'message.new' || channel.state.messages.length !== 1) return [action];
  return [
    { id: 'createNewConversation', ...about, data: { channelId: channel.id, ...people } } as const,
    action,
  ];
}
