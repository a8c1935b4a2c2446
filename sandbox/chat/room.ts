import type { DemoAttendee, DemoEvent } from '../events/types';

export interface ChatUser {
  id: string;
  name: string;
  firstName: string;
  lastName: string;
  attendeeId: string;
  eventId: string;
}

export const toChatUser = (event: DemoEvent, { id, firstName, lastName }: DemoAttendee): ChatUser => ({
  id: `${event.id}_${id}`,
  name: `${firstName} ${lastName}`,
  firstName,
  lastName,
  attendeeId: id,
  eventId: event.id,
});

export interface Member {
  user: ChatUser;
  isModerator: boolean;
  lastRead: string;
}

/** The fields of a message that its sender sets. */
export interface Draft {
  id?: string;
  text?: string;
  attachments?: object[];
  parent_id?: string;
}

export interface Message extends Draft {
  id: string;
  user: ChatUser;
  created_at: string;
  updated_at: string;
  deleted_at?: string;
  zoziraCustomMessageData?: { sentByModerator: boolean };
  reactions: { type: string; user: ChatUser; created_at: string }[];
}

export interface MessagePageRequest {
  limit?: number;
  id_lt?: string;
}

const CONFIG = { typing_events: true, read_events: true, reactions: true, replies: true, uploads: true };
const CAPABILITIES = [
  'send-message',
  'send-reply',
  'send-reaction',
  'send-links',
  'send-typing-events',
  'typing-events',
  'read-events',
  'upload-file',
  'update-own-message',
  'delete-own-message',
];

/**
 * A chat room, which the chat service calls a channel. The `describe…` methods return the records that the service
 * sends to a user.
 */
export class Room {
  readonly cid: string;
  /** By chat user id. */
  readonly members = new Map<string, Member>();
  /** Oldest first, including replies. */
  readonly messages: Message[] = [];
  name?: string;

  constructor(
    readonly type: string,
    readonly id: string,
  ) {
    this.cid = `${type}:${id}`;
  }

  get lastMessageAt(): string | undefined {
    return this.messages.at(-1)?.created_at;
  }

  countUnread(userId: string): number {
    const member = this.members.get(userId);
    if (!member) return 0;
    return this.thread().filter(
      ({ user, created_at, deleted_at }) => user.id !== userId && !deleted_at && created_at > member.lastRead,
    ).length;
  }

  /**
   * Returns the newest messages before `id_lt`: the replies to a message or, without `parentId`, all messages that
   * aren't replies.
   */
  describePage(userId: string, { limit = 25, id_lt }: MessagePageRequest = {}, parentId?: string) {
    const thread = this.thread(parentId);
    const end = id_lt ? thread.findIndex(({ id }) => id === id_lt) : thread.length;
    return thread
      .slice(Math.max(end - limit, 0), Math.max(end, 0))
      .map((message) => this.describeMessage(message, userId));
  }

  describeMessage({ reactions, ...message }: Message, userId: string) {
    const described = reactions.map((reaction) => ({
      ...reaction,
      message_id: message.id,
      user_id: reaction.user.id,
    }));
    const groups = reactions.map(({ type }) => {
      const count = reactions.filter((other) => other.type === type).length;
      return [type, { count, sum_scores: count }];
    });
    return {
      ...message,
      cid: this.cid,
      type: message.deleted_at ? 'deleted' : message.parent_id ? 'reply' : 'regular',
      reply_count: this.thread(message.id).length,
      latest_reactions: described,
      own_reactions: described.filter(({ user_id }) => user_id === userId),
      reaction_groups: Object.fromEntries(groups),
    };
  }

  describeChannel() {
    const { id, type, cid, name } = this;
    return {
      id,
      type,
      cid,
      name,
      member_count: this.members.size,
      last_message_at: this.lastMessageAt,
      config: CONFIG,
      own_capabilities: CAPABILITIES,
    };
  }

  describeState(userId: string, page?: MessagePageRequest) {
    const everybody = [...this.members.values()];
    const members = everybody.map(({ user, isModerator }) => ({
      user_id: user.id,
      user,
      is_moderator: isModerator,
    }));
    return {
      channel: this.describeChannel(),
      messages: this.describePage(userId, page),
      members,
      membership: members.find(({ user_id }) => user_id === userId),
      read: everybody.map(({ user, lastRead }) => ({
        user,
        last_read: lastRead,
        unread_messages: this.countUnread(user.id),
      })),
    };
  }

  private thread(parentId?: string): Message[] {
    return this.messages.filter(({ parent_id }) => parent_id === parentId);
  }
}
