import type { DemoEvent, Discussion } from '../events/types';
import type { Login } from '../logins';
import type { Service } from '../service';
import type { World } from '../world';
import { type Caller, createEndpoint, refuse, requireLogin } from './graphql/endpoint';

/** The topics that attendees chat about. */
export function createDiscussions(world: World): Service {
  /** "<attendee id>/<discussion id>" */
  const visits = new Set<string>();

  function describe({ event, attendee }: Login, discussion: Discussion) {
    const people = event.attendees.filter(({ id }) => discussion.participants.includes(id));
    return {
      ...describeBasics(event, discussion),
      hasVisited: visits.has(`${attendee.id}/${discussion.id}`),
      isRecommended: false,
      textParticipants: people.map((person) => ({ ...person, attendeeId: person.id })),
      textParticipantCount: people.length,
    };
  }

  const { answer } = createEndpoint(world, 'discussions', [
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
              stream: { channelId: discussion.id, channelType: 'discussion', isAvailable: true },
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

        participateTextDiscussion(input: { id: string }, caller) {
          const { login, discussion } = requireDiscussion(input, caller);
          discussion.participants = [...new Set([...discussion.participants, login.attendee.id])];
          return describe(login, discussion);
        },
      },
    },
  ]);

  return { name: 'discussions', routes: { 'POST /discussions/api/graphql': answer } };
}

function requireDiscussion({ id }: { id: string }, caller: Caller) {
  const login = requireLogin(caller);
  const discussion = login.event.discussions?.find((candidate) => candidate.id === id);
  if (!discussion) throw refuse('There is no such discussion.', '404');
  return { login, discussion };
}

function describeBasics(
  { summary }: DemoEvent,
  { startDate, endDate, isFeatured = false, ...discussion }: Discussion,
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
