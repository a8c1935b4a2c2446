import type { Event } from 'stream-chat';
import { type ANALYTICS_MESSAGE_TYPE_IDS, ANALYTICS_TYPE_IDS, ENTITY_TYPES } from '../../chatConstants';

export interface FactSubject {
  entity_id: string;
  attendeeId?: string | null;
  discussionName?: string | null;
}

const entityType = ENTITY_TYPES.DISCUSSIONS;

const ACTIONS: Partial<Record<Event['type'], (typeof ANALYTICS_MESSAGE_TYPE_IDS)[number]>> = {
  'message.new': ANALYTICS_TYPE_IDS.SEND_MESSAGE_CLICKED,
  'message.updated': ANALYTICS_TYPE_IDS.EDIT_MESSAGE_SENT,
  'reaction.new': ANALYTICS_TYPE_IDS.REACTION_CLICKED,
  'message.deleted': ANALYTICS_TYPE_IDS.DELETE_MESSAGE_CLICKED,
};

const describe = ({ entity_id, attendeeId = null, discussionName = null }: FactSubject) => ({
  entity_id,
  entityType,
  attendeeId,
  discussionName,
});

export const getJoinFact = (subject: FactSubject) =>
  ({ id: `${ANALYTICS_TYPE_IDS.JOIN_CHAT_CLICKED}_${entityType}`, ...describe(subject) }) as const;

/** Returns the analytics fact for an event of the channel, if it is the attendee's own action. */
export function getMessageFact({ type, user, message, reaction }: Event, subject: FactSubject) {
  const action = ACTIONS[type];
  if (!action || !subject.attendeeId || user?.attendeeId !== subject.attendeeId) return undefined;
  return {
    id: `${action}_${entityType}`,
    ...describe(subject),
    messageId: message?.id ?? null,
    reactionType: reaction?.type ?? null,
    imagesUploadedCount: message?.attachments?.filter((attached) => attached.type === 'image').length ?? 0,
  } as const;
}
