/*
 * Lets logged-in attendees look up and search the people of their event, and recommends others who
 * share an answer with them and aren't connected yet. `recommend` serves both its own query and
 * searches that ask for recommendations, and it skips the pairs that the dismiss resolver has put
 * into a shared set in memory. A search runs anew for each page: the criteria travel in the page
 * token, `search` picks the people, `paginate` cuts out the page by sort key, and
 * `describeAttendee` shapes each person for the caller.
 */
import type { DemoAttendee, DemoEvent } from '../../events/types';
import type { Login } from '../../logins';
import { containsWords } from '../../textSearch';
import { type CreateResolvers, requireLogin } from './endpoint';
import { type PageRequest, paginate } from './paginate';
import { describeAttendee, findConnection } from './profiles';

interface SearchCriteria {
  term?: string | null;
  sort?: string;
  filter?: { regQuestions?: { questionId: string; values: string[] }[] };
  recommendations?: boolean;
  attendeeIds?: string[];
  pageCriteria?: PageRequest;
}

/** The directory of attendees, and recommendations of whom to meet. */
export const createAttendeeResolvers: CreateResolvers = (world) => {
  /** Recommendations that attendees have dismissed, as "<attendee id>/<recommended attendee's id>". */
  const dismissed = new Set<string>();

  // A waiting or declined invitation doesn't exclude anyone here; only an existing connection
  // does.
  const recommend = ({ event, attendee }: Login) =>
    event.attendees.filter(
      (other) =>
        isListed(other) &&
        other !== attendee &&
        !dismissed.has(`${attendee.id}/${other.id}`) &&
        findConnection(event, attendee, other)?.state !== 'connected' &&
        haveCommonAnswer(attendee, other),
    );

  function search(login: Login, { term, filter, recommendations, attendeeIds }: SearchCriteria) {
    const listed = login.event.attendees.filter(isListed);
    // Given ids take precedence: the term, the filter and the recommendations flag are then
    // ignored. An empty list of ids finds nobody, and ids of unlisted attendees are dropped.
    if (attendeeIds) return listed.filter(({ id }) => attendeeIds.includes(id));
    const people = recommendations ? recommend(login) : listed;
    return people.filter(
      (person) => containsWords(searchedText(person), term ?? '') && matchesFilter(person, filter),
    );
  }

  return {
    fields: {
      getAttendee({ attendeeId }: { attendeeId?: string }, caller) {
        const login = requireLogin(caller);
        const attendee = login.event.attendees.find(({ id }) => id === attendeeId);
        // Callers can fetch themselves even if they aren't listed. For others, an unknown id and
        // an unlisted attendee give the same null.
        const isVisible = attendee && (attendee === login.attendee || isListed(attendee));
        return isVisible ? describeAttendee(world, login, attendee) : null;
      },

      searchAttendees({ criteria = {} }: { criteria?: SearchCriteria }, caller) {
        const login = requireLogin(caller);
        const { token, limit } = criteria.pageCriteria ?? {};
        // Requests for later pages don't repeat the search criteria, so the page token contains them.
        const { position, ...first } = token ? readToken(token) : { ...criteria, position: undefined };
        // `limit` comes from the current request, while the criteria and the sort order come from
        // the token if there is one. Sorting by anything else than on the first page would make
        // the position meaningless.
        const { paging, data } = paginate(search(login, first), (person) => sortKey(person, first.sort), {
          limit,
          token: position,
        });
        return {
          pagination: {
            ...paging,
            currentToken: token ?? null,
            nextToken: paging.nextToken && writeToken({ ...first, position: paging.nextToken }),
          },
          data: data.map((attendee) => describeAttendee(world, login, attendee)),
        };
      },

      getAttendeeRecommendations(_: unknown, caller) {
        const login = requireLogin(caller);
        const people = recommend(login).slice(0, 12);
        return {
          data: people.map((person) => ({ ...describeAttendee(world, login, person), dismissed: false })),
        };
      },

      dismissAttendeeRecommendation({ input }: { input: { attendeeId: string } }, caller) {
        // The key must be built in the same order as in `recommend`, the caller's id first. The
        // dismissal works in one direction: the other attendee still gets the caller recommended.
        dismissed.add(`${requireLogin(caller).attendee.id}/${input.attendeeId}`);
        return true;
      },

      getRegQuestionFilters: (_: unknown, caller) =>
        (requireLogin(caller).event.profileQuestions ?? []).map(({ id, name, choices }, index) => ({
          questionId: id,
          filterName: name,
          filterOrder: index + 1,
          questionType: 'MultiChoice',
          questionServiceEntityType: null,
          choices: choices.map((text) => ({ id: `${id}/${text}`, text, value: text })),
        })),

      /** Needs no login, since the app shows these pictures before users log in. */
      getRandomInviteeProfileImages({ eventId, limit }: { eventId: string; limit?: number }) {
        const event = world.events.find(({ id }) => id === eventId);
        return (event ? peopleWithPicture(event) : [])
          .slice(0, limit ?? 10)
          .map(({ profilePicture }) => ({ profileImageUrl: profilePicture }));
      },
    },
  };
};

function isListed({ visibility }: DemoAttendee): boolean {
  return visibility === 'Public';
}

function peopleWithPicture({ attendees }: DemoEvent): DemoAttendee[] {
  return attendees.filter((attendee) => isListed(attendee) && attendee.profilePicture);
}

/** Whether both attendees have given the same answer to any question of the registration form. */
function haveCommonAnswer({ answers = {} }: DemoAttendee, other: DemoAttendee): boolean {
  return Object.entries(answers).some(([question, values]) =>
    other.answers?.[question]?.some((value) => values.includes(value)),
  );
}

function searchedText({ firstName, lastName, company, title }: DemoAttendee): string {
  return [firstName, lastName, company, title].join(' ');
}

/**
 * Questions are combined with "and", the values of one question with "or". With q1: [a, b] and q2:
 * [], a person who answered b to q1 matches, since a question without values restricts nothing.
 * Someone who hasn't answered q1 doesn't match.
 */
function matchesFilter({ answers = {} }: DemoAttendee, filter: SearchCriteria['filter']): boolean {
  return (filter?.regQuestions ?? []).every(
    ({ questionId, values }) =>
      values.length === 0 || answers[questionId]?.some((value) => values.includes(value)),
  );
}

/**
 * Names and id follow the chosen field to break ties. Sorted by lastName, Ann Lee with id 7 gets
 * "Lee Ann Lee 7". An unknown sort field leaves the first part blank, so the first name decides.
 */
function sortKey(attendee: DemoAttendee, sort = 'firstName'): string {
  const { id, firstName, lastName, company = '', title = '' } = attendee;
  const keys: Record<string, string> = { firstName, lastName, company, title };
  return [keys[sort], firstName, lastName, id].join(' ');
}

type SearchPosition = SearchCriteria & { position: string };

function writeToken(position: SearchPosition): string {
  return Buffer.from(JSON.stringify(position)).toString('base64url');
}

/**
 * Reverses `writeToken`. Text that doesn't decode to JSON makes `JSON.parse` throw, which fails
 * the search.
 */
function readToken(token: string): SearchPosition {
  return JSON.parse(Buffer.from(token, 'base64url').toString('utf8'));
}
