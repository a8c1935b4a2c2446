/*
 * Connects logged-in attendees with the chat service: it issues and revokes chat tokens, opens
 * conversations, renames groups and hands out picture links. The resolvers work on the shared
 * `chat` state, and joins reported by the chat are passed on to subscribers through `topics`. A
 * picture takes two calls: the first reserves a file name, and the second returns its URL once the
 * upload has arrived.
 */
import { randomUUID } from 'node:crypto';
import { extname } from 'node:path';
import { GROUP } from '../../chat/chat';
import { toChatUser } from '../../chat/room';
import { type Caller, type CreateResolvers, createServiceError, requireLogin } from './endpoint';

const DONE = { status: 'done', resetAt: 0 };
const HOUR = 3_600_000;

function requireChatUser(caller: Caller) {
  const { event, attendee } = requireLogin(caller);
  return toChatUser(event, attendee);
}

/** Gives attendees what they need for the chat service: tokens, channels and upload links. */
export const createChatResolvers: CreateResolvers = ({ chat, origin }, topics) => {
  // Registered while the resolvers are created, so that joins reach the subscribers of
  // `onAttendeeHasChannels` below. The topic name must be the same in both places.
  chat.onJoin = ({ eventId, attendeeId }) =>
    topics.publish('onAttendeeHasChannels', { status: 'done', eventId, attendeeId });
  // Over plain HTTP, the app only shows pictures from the host under which it knows the sandbox. So the URL contains
  // the host of the request.
  const urlOf = (name: string, { host }: Caller) =>
    `${host ? `http://${host}` : origin}/chat-pictures/${name}`;

  return {
    fields: {
      generateChatToken(_: unknown, caller) {
        const user = requireChatUser(caller);
        // The time is only reported to the client: `issue` gets the user, but not this expiration.
        const expiration = new Date(Date.now() + HOUR).toISOString();
        return {
          type: 'stream',
          apiKey: 'sandbox',
          userId: user.id,
          token: chat.tokens.issue(user),
          expiration,
        };
      },

      logout(_: unknown, caller) {
        chat.tokens.revoke(requireLogin(caller).attendee.id);
        return { revokeStreamTokens: 'completed' };
      },

      createMessagingChannel({ attendeeId }: { attendeeId: string }, caller) {
        const { event, attendee } = requireLogin(caller);
        // Leaves out the caller, so asking for a conversation with oneself gives the same 404 as
        // an unknown id.
        const other = event.attendees.find(({ id }) => id === attendeeId && id !== attendee.id);
        if (!other) throw createServiceError('There is no such attendee.', '404');
        const room = chat.conversationOf([attendee, other].map((person) => toChatUser(event, person)));
        return { ...DONE, channelId: room.id };
      },

      checkAttendeeHasChannels(_: unknown, caller) {
        const { id } = requireChatUser(caller);
        return { ...DONE, hasChannels: chat.rooms.some(({ members }) => members.has(id)) };
      },

      onAttendeeHasChannels(wanted: { eventId: string; attendeeId: string }, caller) {
        // Checked before subscribing, so attendees can't follow the channels of someone else.
        if (requireLogin(caller).attendee.id !== wanted.attendeeId)
          throw createServiceError('Not yours.', '403');
        return topics.subscribe('onAttendeeHasChannels', wanted);
      },

      updateGroupMessagingChannelName({ groupId, data }: { groupId: string; data: string }, caller) {
        const user = requireChatUser(caller);
        const room = chat.rooms.find(({ type, id }) => type === GROUP && id === groupId);
        // A missing group and one without the caller give the same error, so outsiders don't learn
        // which groups exist.
        if (!room?.members.has(user.id)) throw createServiceError('There is no such group.', '404');
        // Renamed before the broadcast, so that the channel is described after the change.
        room.name = data;
        chat.broadcast(room, { type: 'channel.updated', channel: room.describeChannel(), user });
        return { ...DONE, channelId: room.id };
      },

      createUploadImageLink({ filename }: { filename: string }, caller) {
        requireLogin(caller);
        // Only the extension of the client's file name is kept, so equal names don't collide.
        // "me.png" becomes a random id with ".png", and "me" gets ".jpg".
        const uniqueFilename = randomUUID() + (extname(filename) || '.jpg');
        // Null marks a name that is reserved but has no picture yet. `getCdnImageUrl` answers with
        // a 404 as long as it finds null, just as for a name that was never reserved.
        chat.uploads.set(uniqueFilename, null);
        return { location: urlOf(uniqueFilename, caller), relativePath: uniqueFilename, uniqueFilename };
      },

      getCdnImageUrl({ input: { filePath } }: { input: { filePath: string } }, caller) {
        requireLogin(caller);
        if (!chat.uploads.get(filePath)) throw createServiceError('The picture has not arrived.', '404');
        return { url: urlOf(filePath, caller) };
      },
    },
  };
};
