import { randomUUID } from 'node:crypto';
import type { DemoEvent } from '../events/types';
import { HttpError } from '../service';
import { type ChatUser, type Draft, type Message, Room, toChatUser } from './room';
import { ChatTokens } from './tokens';

const DIRECT = 'attendee-messaging';
export const GROUP = 'group-messaging';

/** A user's open WebSocket connection, with the channels that it watches. */
export interface ChatSocketConnection {
  user: ChatUser;
  watched: Set<Room>;
  send(event: object): void;
}

export const createChatError = (status: number, code: number, message: string) =>
  new HttpError(status, { code, message, StatusCode: status });

const now = () => new Date().toISOString();

/** Stores the chat's channels, and sends events to the users whom a change concerns. */
export class Chat {
  readonly tokens = new ChatTokens();
  readonly rooms: Room[] = [];
  /** By connection id. */
  readonly connections = new Map<string, ChatSocketConnection>();
  /** The uploaded pictures by file name. Null while the upload is pending. */
  readonly uploads = new Map<string, Buffer | null>();
  onJoin?: (user: ChatUser) => void;

  constructor(events: DemoEvent[]) {
    for (const event of events) {
      for (const { members, messages } of event.conversations ?? []) {
        const users = event.attendees
          .filter(({ id }) => members.includes(id))
          .map((attendee) => toChatUser(event, attendee));
        const room = this.conversationOf(users);
        for (const { from, text, sentAt } of messages) {
          const user = users.find(({ attendeeId }) => attendeeId === from);
          if (user) this.post(room, user, { text }, sentAt);
        }
      }
    }
  }

  /** Returns the channel. Creates it if necessary. */
  room(type: string, id: string): Room {
    const found = this.rooms.find((room) => room.type === type && room.id === id);
    if (found) return found;
    const room = new Room(type, id);
    this.rooms.push(room);
    return room;
  }

  /** Returns the channel with exactly these members. Creates it if necessary. */
  conversationOf(users: ChatUser[]): Room {
    const type = users.length > 2 ? GROUP : DIRECT;
    const room =
      this.rooms.find(
        (known) =>
          known.type === type &&
          known.members.size === users.length &&
          users.every(({ id }) => known.members.has(id)),
      ) ?? this.room(type, randomUUID());
    for (const user of users) this.join(room, user);
    return room;
  }

  /** Adds a member to the channel. For existing members, only the role changes. */
  join(room: Room, user: ChatUser, isModerator = false): void {
    const member = room.members.get(user.id);
    room.members.set(user.id, {
      user,
      isModerator,
      lastRead: member?.lastRead ?? room.lastMessageAt ?? new Date(0).toISOString(),
    });
    if (member) return;
    this.notify(room, user, { type: 'notification.added_to_channel', channel: room.describeChannel() });
    this.onJoin?.(user);
  }

  totalUnread(userId: string): number {
    return this.rooms.reduce((sum, room) => sum + room.countUnread(userId), 0);
  }

  /** Adds a message to the channel. If one with the same id was already sent, it is returned unchanged. */
  post(room: Room, user: ChatUser, draft: Draft, sentAt = now()): Message {
    const { id = randomUUID(), text = '', attachments = [], parent_id } = draft;
    const known = room.messages.find((message) => message.id === id);
    if (known) return known;
    const member = room.members.get(user.id);
    const message: Message = {
      ...{ id, text, attachments, parent_id, user, created_at: sentAt, updated_at: sentAt, reactions: [] },
      ...(member?.isModerator && { zoziraCustomMessageData: { sentByModerator: true } }),
    };
    room.messages.push(message);
    if (member && !parent_id) member.lastRead = sentAt;

    for (const connection of this.connections.values()) {
      const reader = connection.user.id;
      if (!room.members.has(reader)) continue;
      connection.send({
        ...describeEvent(room),
        ...(connection.watched.has(room)
          ? { type: 'message.new', user }
          : { type: 'notification.message_new', channel: room.describeChannel() }),
        message: room.describeMessage(message, reader),
        total_unread_count: this.totalUnread(reader),
      });
    }
    // Only the parent's `reply_count` has changed, so the event names no user.
    const parent = room.messages.find((candidate) => candidate.id === parent_id);
    if (parent) this.broadcast(room, { type: 'message.updated' }, parent);
    return message;
  }

  edit(room: Room, user: ChatUser, message: Message, { text, attachments = [] }: Draft): void {
    if (message.user.id !== user.id) throw createChatError(403, 17, 'Only its sender may change a message.');
    Object.assign(message, { text, attachments, updated_at: now() });
    this.broadcast(room, { type: 'message.updated', user }, message);
  }

  delete(room: Room, user: ChatUser, message: Message): void {
    if (message.user.id !== user.id && !room.members.get(user.id)?.isModerator) {
      throw createChatError(403, 17, 'Only its sender or a moderator may delete a message.');
    }
    Object.assign(message, { text: '', attachments: [], deleted_at: now() });
    this.broadcast(room, { type: 'message.deleted', user }, message);
  }

  react(room: Room, user: ChatUser, message: Message, type: string, isGiven = true) {
    const given = { type, user, created_at: now() };
    const others = message.reactions.filter((other) => other.type !== type || other.user.id !== user.id);
    message.reactions = isGiven ? [...others, given] : others;
    const reaction = { ...given, message_id: message.id, user_id: user.id };
    this.broadcast(room, { type: isGiven ? 'reaction.new' : 'reaction.deleted', user, reaction }, message);
    return reaction;
  }

  markRead(room: Room, user: ChatUser) {
    const member = room.members.get(user.id);
    if (member) member.lastRead = now();
    const event = { type: 'message.read', user, last_read_message_id: room.messages.at(-1)?.id };
    this.broadcast(room, event);
    this.notify(room, user, { type: 'notification.mark_read', user });
    return { ...describeEvent(room), ...event };
  }

  /** Sends the event to all connections that watch the channel. */
  broadcast(room: Room, event: object, message?: Message): void {
    for (const { user, watched, send } of this.connections.values()) {
      if (!watched.has(room)) continue;
      send({ ...describeEvent(room), ...event, message: message && room.describeMessage(message, user.id) });
    }
  }

  /** Sends the event to all connections of the user. */
  private notify(room: Room, { id }: ChatUser, event: object): void {
    for (const { user, send } of this.connections.values()) {
      if (user.id === id)
        send({ ...describeEvent(room), ...event, total_unread_count: this.totalUnread(id) });
    }
  }
}

const describeEvent = ({ cid, type, id }: Room) => ({
  cid,
  channel_type: type,
  channel_id: id,
  created_at: now(),
});
