import { toChatUser } from '../chat/room';
import type { DemoAttendee, DemoDiscussion, DemoEvent } from '../events/types';
import type { Login } from '../logins';
import { HttpError, type Service } from '../service';
import { getAttendee, getEvent, type World } from '../world';
import { type Caller, createEndpoint, createServiceError, requireLogin } from './graphql/endpoint';

const CHANNEL_TYPE = 'discussion';
const MINUTE = 60_000;
const ABOUT = { eventId: 'event id', discussionId: 'discussion id' };

/** Lists the event's discussions, and lets attendees join their chat channels. */
export function createDiscussionService(world: World): Service {
  /** Discussions that attendees have opened, as "<attendee id>/<discussion id>". */
  const visits = new Set<string>();
  /** Until this time, nobody can join a discussion. */
  let busyUntil = 0;

  function join(event: DemoEvent, discussion: DemoDiscussion, attendee: DemoAttendee) {
    const room = world.chat.room(CHANNEL_TYPE, discussion.id);
    const user = toChatUser(event, attendee);
    world.chat.join(room, user, attendee.roles?.GLOBAL_MODERATOR);
    return { room, user };
  }

  for (const event of world.events) {
    for (const discussion of event.discussions ?? []) {
      for (const { sentAt, replies = [], ...first } of discussion.messages ?? []) {
        const post = ({ from, text }: typeof first, parent_id?: string) => {
          const { room, user } = join(event, discussion, getAttendee(event, from));
          return world.chat.post(room, user, { text, parent_id }, sentAt);
        };
        const { id } = post(first);
        for (const reply of replies) post(reply, id);
      }
    }
  }

  function find({ eventId, discussionId }: Record<string, unknown>) {
    const event = getEvent(world, eventId);
    const discussion = event.discussions?.find(({ id }) => id === discussionId);
    if (!discussion) throw new HttpError(404, { message: 'There is no such discussion.' });
    return { event, discussion };
  }

  function write(input: Record<string, unknown>, isReply: boolean): void {
    const { event, discussion } = find(input);
    const { room, user } = join(event, discussion, getAttendee(event, input.from));
    const last = room.messages.filter(({ parent_id }) => !parent_id).at(-1);
    world.chat.post(room, user, { text: String(input.text), parent_id: isReply ? last?.id : undefined });
  }

  function describe({ event, attendee }: Login, discussion: DemoDiscussion) {
    const people = event.attendees.filter(({ id }) => discussion.participants.includes(id));
    return {
      ...describeBasics(event, discussion),
      hasVisited: visits.has(`${attendee.id}/${discussion.id}`),
      isRecommended: discussion.isRecommended ?? false,
      textParticipants: people.map((person) => ({ ...person, attendeeId: person.id })),
      textParticipantCount: people.length,
    };
  }

  const { handleRequest } = createEndpoint(world, 'discussions', [
    {
      fields: {
        discussionList(_: unknown, caller) {
          const login = requireLogin(caller);
          return {
            discussions: (login.event.discussions ?? []).map((discussion) => describe(login, discussion)),
          };
        },

        discussionDetail(input: { id: string }, caller) {
          const { login, discussion } = requireDiscussion(input, caller);
          const basics = describeBasics(login.event, discussion);
          return {
            ...basics,
            chatSettings: {
              isEnabled: true,
              stream: { channelId: discussion.id, channelType: CHANNEL_TYPE, isAvailable: true },
              timeRange: { startDate: basics.textStartDate, endDate: basics.textEndDate },
            },
          };
        },

        getFeaturedDiscussion(_: unknown, caller) {
          const login = requireLogin(caller);
          const discussion = login.event.discussions?.find(({ isFeatured }) => isFeatured);
          return discussion ? describe(login, discussion) : null;
        },

        visitDiscussion(input: { id: string }, caller) {
          const { login, discussion } = requireDiscussion(input, caller);
          visits.add(`${login.attendee.id}/${discussion.id}`);
          return describe(login, discussion);
        },

        verifyTextDiscussionAccess({ discussionId }: { discussionId: string }, caller) {
          const { login, discussion } = requireDiscussion({ id: discussionId }, caller);
          if (Date.now() < busyUntil)
            return { status: 'busy', remaining: 0, resetAt: new Date(busyUntil).toISOString() };
          join(login.event, discussion, login.attendee);
          return { status: 'verified' };
        },

        participateTextDiscussion(input: { id: string }, caller) {
          const { login, discussion } = requireDiscussion(input, caller);
          discussion.participants = [...new Set([...discussion.participants, login.attendee.id])];
          return describe(login, discussion);
        },
      },
    },
  ]);

  return {
    name: 'discussions',
    routes: { 'POST /discussions/api/graphql': handleRequest },
    actions: {
      write: {
        label: 'Write in a discussion',
        fields: { ...ABOUT, from: 'attendee id', text: 'Hello!' },
        run: (input) => write(input, false),
      },
      reply: {
        label: 'Reply to its last message',
        fields: { ...ABOUT, from: 'attendee id', text: 'Quite so.' },
        run: (input) => write(input, true),
      },
      schedule: {
        label: 'Set its hours, in minutes from now',
        fields: { ...ABOUT, opensIn: '-60', closesIn: '4' },
        run(input) {
          const inMinutes = (minutes: unknown) =>
            new Date(Date.now() + Number(minutes) * MINUTE).toISOString();
          Object.assign(find(input).discussion, {
            startDate: inMinutes(input.opensIn),
            endDate: inMinutes(input.closesIn),
          });
        },
      },
      busy: {
        label: 'Be too busy to let anybody in',
        fields: { minutes: '1' },
        run({ minutes }) {
          busyUntil = Date.now() + Number(minutes) * MINUTE;
        },
      },
    },
  };
}

function requireDiscussion({ id }: { id: string }, caller: Caller) {
  const login = requireLogin(caller);
  const discussion = login.event.discussions?.find((candidate) => candidate.id === id);
  if (!discussion) throw createServiceError('There is no such discussion.', '404');
  return { login, discussion };
}

function describeBasics(
  { summary }: DemoEvent,
  { startDate, endDate, isFeatured = false, ...discussion }: DemoDiscussion,
) {
  const from = startDate ?? summary.startDate;
  const to = endDate ?? summary.endDate;
  const now = new Date().toISOString();
  return {
    id: discussion.id,
    title: discussion.title,
    description: discussion.description,
    type: 'TEXT',
    textStatus: now < from ? 'UPCOMING' : now < to ? 'ACTIVE' : 'OVER',
    textCustomTimeFrameEnabled: startDate !== undefined,
    textStartDate: from,
    textEndDate: to,
    isFeatured,
  };
}
