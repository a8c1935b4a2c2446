import { toChatUser } from '../../chat/room';
import { HttpError, json, type Service, type ServiceAction } from '../../service';
import { getAttendee, getEvent, type World } from '../../world';
import { createChatCalls } from './calls';
import { createChatSocket } from './socket';

const BETWEEN = {
  eventId: 'event id',
  from: 'attendee id',
  to: 'attendee id, or several with commas for a group',
};

/** Simulates the hosted chat service, and stores the pictures that are uploaded for it. */
export function createChatService(world: World): Service {
  const { chat } = world;

  function findConversation({ eventId, from, to }: Record<string, unknown>) {
    const event = getEvent(world, eventId);
    const userOf = (id: unknown) => toChatUser(event, getAttendee(event, id));
    const user = userOf(from);
    const others = String(to)
      .split(/\s*,\s*/)
      .map(userOf);
    return { user, room: chat.conversationOf([user, ...others]) };
  }

  const inConversation = (
    label: string,
    fields: ServiceAction['fields'],
    act: (found: ReturnType<typeof findConversation>, input: Record<string, unknown>) => void,
  ): ServiceAction => ({
    label,
    fields: { ...BETWEEN, ...fields },
    run: (input) => act(findConversation(input), input),
  });

  return {
    name: 'chat',
    sockets: { '/stream-chat/connect': createChatSocket(chat) },
    routes: {
      ...createChatCalls(chat),
      'PUT /chat-pictures/:name': ({ params: { name = '' }, body }) => {
        if (chat.uploads.get(name) !== null) throw new HttpError(403, { message: 'This link is not valid.' });
        chat.uploads.set(name, body);
        return json({});
      },
      'GET /chat-pictures/:name': ({ params: { name = '' } }) => {
        const body = chat.uploads.get(name);
        if (!body) throw new HttpError(404);
        return { status: 200, headers: { 'Content-Type': 'image/jpeg' }, body };
      },
    },
    actions: {
      write: inConversation('Write to somebody', { text: 'Hello!' }, ({ room, user }, { text }) => {
        chat.post(room, user, { text: String(text) });
      }),
      type: inConversation('Start typing', {}, ({ room, user }) => {
        chat.broadcast(room, { type: 'typing.start', user });
      }),
      read: inConversation('Read the conversation', {}, ({ room, user }) => {
        chat.markRead(room, user);
      }),
      react: inConversation('React to the last message', { type: 'love' }, ({ room, user }, { type }) => {
        const message = room.messages.at(-1);
        if (!message) throw new HttpError(404, { message: 'Nobody has written yet.' });
        chat.react(room, user, message, String(type));
      }),
      'expire-tokens': {
        label: "Let an attendee's chat tokens expire",
        fields: { attendeeId: 'attendee id' },
        run: ({ attendeeId }) => chat.tokens.revoke(attendeeId),
      },
    },
    reports: {
      channels: () =>
        chat.rooms.map(({ cid, name, members, messages }) => ({
          cid,
          name,
          members: [...members.values()].map(({ user }) => user.name),
          messages: messages.map(({ user, text }) => `${user.name}: ${text}`),
        })),
      connected: () => [...chat.connections.values()].map(({ user }) => user.name),
    },
  };
}
