/*
 * Checks that the queries behind the app's long lists stay fast as an event grows. Each query runs
 * against a generated event with 500 sessions and speakers, and then against one with 10,000. Its
 * median times are reported side by side, but only the one in the large event has to be below the
 * limit of 100 ms. The results are matched with their queries by position, so the order of the
 * table of lists connects the two runs.
 */
import type { DocumentNode } from 'graphql';
import { EXHIBITOR_FRAGMENT } from '@/graphql/operations/exhibitors';
import { GET_SESSIONS, SEARCH_FOR_SESSIONS } from '@/graphql/operations/sessions';
import { SPEAKER_FRAGMENT } from '@/graphql/operations/speakers';
import { GET_EVENT_DATA, GUIDE_FILTERS } from '@/screens/guide/guideQuery';
import { localGql } from '@/services/gql';
import { timeQueries, withGeneratedEvent } from './client';
import { compareWithLimit, formatMilliseconds, type Measurement, median } from './measurement';

export const listMeasurements = [measureLists];

/**
 * The query names the fragment only by its name, so its definition has to be passed along as the
 * second argument.
 */
const GET_SPEAKER_PAGE = localGql(
  `
  query getSpeakerPage($eventId: ID!, $limit: Int, $locale: String) {
    event(eventId: $eventId) @client {
      speakersPaginated(limit: $limit, locale: $locale) @client { speakers { ...SpeakerFields } }
    }
  }
`,
  [SPEAKER_FRAGMENT],
);

const GET_EXHIBITOR_PAGE = localGql(
  `
  query getExhibitorPage($eventId: String!, $limit: Int, $locale: String) {
    exhibitors(eventId: $eventId, sortBy: ["name"], limit: $limit, locale: $locale) @client {
      ...ExhibitorFields
    }
  }
`,
  [EXHIBITOR_FRAGMENT],
);

/**
 * The variables that differ between the lists. Those that all of them need, the event's ID and the
 * locale, are added when the queries are timed.
 */
const lists: [what: string, query: DocumentNode, variables: object][] = [
  ["the guide's query", GET_EVENT_DATA, { selectedTimezone: 'Europe/London', ...GUIDE_FILTERS }],
  ['a page of 50 sessions', GET_SESSIONS, { limit: 50 }],
  ['a page of 50 speakers', GET_SPEAKER_PAGE, { limit: 50 }],
  ['a page of 50 exhibitors', GET_EXHIBITOR_PAGE, { limit: 50 }],
  ['a search for 100 sessions', SEARCH_FOR_SESSIONS, { limit: 100, searchTerm: 'honest maps' }],
];

/** Measures the lists in an event with the given number of sessions and speakers, and about as many exhibitors. */
const timeLists = (entries: number) =>
  withGeneratedEvent(
    { sessions: entries, speakers: entries, documents: entries * 3 },
    async ({ context }) => {
      const times: number[] = [];
      // Times one list after the other, so that the queries don't compete with each other.
      for (const [, query, variables] of lists) {
        times.push(
          median(
            await timeQueries(context, query, { eventId: context.eventId, locale: 'en-US', ...variables }),
          ),
        );
      }
      return times;
    },
  );

/** Compares the response times of the GraphQL client in a small and a large event. */
async function measureLists(): Promise<Measurement[]> {
  const small = await timeLists(500);
  const large = await timeLists(10_000);
  return lists.map(([what], index) => {
    // The defaults only satisfy the types, since both arrays have one time for each list.
    const [few = 0, many = 0] = [small[index], large[index]];
    // Replaces the single time of compareWithLimit by both. Medians of 4.2 and 60 ms give "4.20 ms
    // and 60 ms", and the target is met because 60 is below 100.
    return {
      ...compareWithLimit(`${what} at 500 and at 10,000 entries`, many, 100),
      measured: `${formatMilliseconds(few)} and ${formatMilliseconds(many)}`,
    };
  });
}
