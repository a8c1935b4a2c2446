/*
 * Defines the checks of the local data layer and runs them one at a time. A resolver check takes
 * the first stored document of an entity and expects its id again from the loader, the query and
 * the cache, in that order, stopping at the first mismatch. The profile check deletes the phone's
 * copy and expects a query to bring the profile back. Checks report failure by throwing, and
 * `runCheck` turns that into a result.
 */
import type { ApolloClient } from '@apollo/client';
import type { EventContextValue, EventDatabase } from '@/database/eventDatabase';
import { getGames, getPlayers } from '@/database/game/gameQueries';
import { getSignedInAttendeeId } from '@/database/people/attendeeQueries';
import type { LoaderContext } from '@/graphql/resolverFramework/resolverContext';
import type { ResolverDefinition } from '@/graphql/resolverFramework/resolverDefinition';
import { speakerResolverDefinition } from '@/graphql/resolvers/content/speaker';
import { appConfigResolverDefinition } from '@/graphql/resolvers/event/appConfig';
import { eventResolverDefinition } from '@/graphql/resolvers/event/event';
import { eventMobileSettingsResolverDefinition } from '@/graphql/resolvers/event/eventMobileSettings';
import { featuredDiscussionResolverDefinition } from '@/graphql/resolvers/event/featuredDiscussion';
import { exhibitorResolverDefinition } from '@/graphql/resolvers/exhibitors/exhibitor';
import { gameByPlayerResolverDefinition, gameResolverDefinition } from '@/graphql/resolvers/game/game';
import { playerResolverDefinition } from '@/graphql/resolvers/game/player';
import { attendeeResolverDefinition } from '@/graphql/resolvers/people/attendee';
import { PROFILE_QUERY, profileResolverDefinition } from '@/graphql/resolvers/people/profile';
import { USER_QUERY, userResolverDefinition } from '@/graphql/resolvers/people/user';
import { sessionResolverDefinition } from '@/graphql/resolvers/sessions/session';
import type { StoredDocument } from '@/platform/documentDatabase/types';
import { toError } from '@/services/errors';
import { expectObjectContaining, followPath } from './expectObjectContaining';

export interface CheckContext extends EventContextValue {
  client: ApolloClient;
}

export interface Check {
  /**
   * Has to be unique: the screen uses it as React key and test ID, and the tests collect failures
   * under it.
   */
  name: string;
  description?: string;
  /** Throws an error if the check fails. */
  run: (context: CheckContext) => Promise<void>;
}

export interface CheckResult {
  passed: boolean;
  /**
   * Set only if the check has failed.
   */
  message?: string;
}

/** The resolver definition of any entity. */
interface Definition extends Pick<ResolverDefinition, 'gqlType' | 'cbType' | 'query' | 'queryDataLocators'> {
  loadFromRemote(eventId: string, id: string, context: LoaderContext): Promise<unknown>;
  getDataFromRemoteResponse(raw: unknown, context: LoaderContext): unknown;
  /**
   * The id has the form `gqlType:id`, so type "A" with id "7" is read as "A:7".
   */
  readFromCache(client: ApolloClient, cacheId: string): unknown;
}

/** Settings for entities that can't be checked with the first document of their type. */
interface Lookup {
  /** Loads the documents. The resolver has to return the first of them. */
  find?: (database: EventDatabase) => Promise<StoredDocument[]>;
  /** The field of the document whose value the loader needs. */
  loadBy?: 'id' | 'attendeeId';
}

/**
 * Without a signed-in attendee this returns an empty list, so the check fails at its lookup step
 * instead of searching players for a missing id.
 */
async function getOwnPlayers(database: EventDatabase): Promise<StoredDocument[]> {
  const attendeeId = await getSignedInAttendeeId(database);
  return attendeeId ? getPlayers(database, { attendeeIds: { data: [attendeeId] } }) : [];
}

/**
 * Only a hint for the reader of the screen. The check runs without a login too, and then fails.
 */
const NEEDS_LOGIN = 'Requires authenticated state.';

/** Checks that the database, the loader, a query and the cache all return the same entity. */
async function checkResolver(definition: Definition & Lookup, context: CheckContext): Promise<void> {
  // The stored type falls back to the GraphQL type. The two differ for the profile, which is
  // stored as `AttendeeLocal`.
  const { gqlType, cbType = gqlType, query, queryDataLocators = [], find, loadBy = 'id' } = definition;
  const { client, eventId, eventDatabase } = context;
  // The fallback applies only if there is no `find`. An empty list from `find` is kept and fails
  // the next comparison, rather than being replaced by all documents of the type.
  const documents = await (find?.(eventDatabase) ?? eventDatabase.getDocuments(cbType));
  // Only the first document is compared, and further ones are ignored. An empty list fails here,
  // so the steps below can rely on `documents[0]`.
  expectObjectContaining({
    actual: documents,
    expected: [{ type: cbType }],
    headline: 'Could not lookup data in db',
  });

  // The expected id is a string and the comparison doesn't convert, so a source that returned the
  // number 7 for "7" would fail.
  const id = String(documents[0]?.id);
  const expectEntity = (actual: unknown, headline: string) =>
    expectObjectContaining({ actual, expected: { id }, headline });

  // `loadBy` changes only what the loader is asked for. A player is loaded by its `attendeeId`,
  // but the answer still has to carry the document's own `id`.
  const raw = await definition.loadFromRemote(eventId, String(documents[0]?.[loadBy]), context);
  // An empty response isn't handed to the definition for unpacking. It goes into the comparison as
  // it is and fails under this headline.
  expectEntity(raw && definition.getDataFromRemoteResponse(raw, context), 'Remote response does not match');

  // The locators are the path from the query's data to the entity: `['a', 'b']` leads to
  // `data.a.b`. A definition without a `query` ends up with `undefined` and fails the comparison.
  const result = query && (await client.query({ query, variables: { eventId, id } }));
  expectEntity(followPath(result?.data, queryDataLocators), 'Query result does not match');

  // Has to come after the query, since Apollo puts the entities of a result into its cache, by
  // default under type name and id, which is the key built here.
  expectEntity(definition.readFromCache(client, `${gqlType}:${id}`), 'Reading from cache does not match');
}

/** Deletes the attendee's own profile from the phone, and checks that it is loaded from the service again. */
async function checkProfileFallback({ client, eventId, eventDatabase }: CheckContext): Promise<void> {
  // Supplies the attendee's id for the deletion. Without a login there is none, so nothing is
  // deleted and the comparison at the end fails.
  const user = await client.query({ query: USER_QUERY, variables: { eventId } });
  const attendeeId = user.data?.event?.user?.attendeeId;
  if (attendeeId) {
    // Both copies have to go, the stored document and the cached entity. If one stayed, the query
    // below could be answered from the phone and the check would pass without the service.
    await eventDatabase.deleteDocument('AttendeeLocal', attendeeId);
    profileResolverDefinition.removeItemFromCache(client.cache, attendeeId);
  }
  const { data } = await client.query({ query: PROFILE_QUERY, variables: { eventId } });
  expectObjectContaining({
    actual: data,
    expected: { event: { user: { profile: { eventId, __typename: 'Attendee' } } } },
  });
}

const resolverCheck = (name: string, definition: Definition & Lookup, description?: string): Check => ({
  name,
  description,
  run: (context) => checkResolver(definition, context),
});

/**
 * Fields written after a spread definition replace its own, as `cbType` does for the profile. Both
 * game resolvers look up their documents with `getGames`, and the player is limited to the
 * signed-in attendee. The screen and the tests go through the list in this order.
 */
export const checkPackages: { name: string; checks: Check[] }[] = [
  {
    name: 'Resolver Definitions',
    checks: [
      resolverCheck('Speaker Resolver', speakerResolverDefinition),
      resolverCheck('Session Resolver', sessionResolverDefinition),
      resolverCheck('Featured Discussion Resolver', featuredDiscussionResolverDefinition),
      resolverCheck('Exhibitor Resolver', exhibitorResolverDefinition),
      resolverCheck('Attendee Resolver', attendeeResolverDefinition, NEEDS_LOGIN),
      resolverCheck(
        'Profile Resolver',
        { ...profileResolverDefinition, cbType: 'AttendeeLocal' },
        NEEDS_LOGIN,
      ),
      resolverCheck('User Resolver', userResolverDefinition),
      resolverCheck('Event Resolver', eventResolverDefinition),
      resolverCheck('EventMobileSettings Resolver', eventMobileSettingsResolverDefinition),
      resolverCheck('AppConfig Resolver', appConfigResolverDefinition),
      resolverCheck('Player Resolver', {
        ...playerResolverDefinition,
        find: getOwnPlayers,
        loadBy: 'attendeeId',
      }),
      resolverCheck('Game Resolver', { ...gameResolverDefinition, find: getGames }),
      resolverCheck('Game By Player Resolver', { ...gameByPlayerResolverDefinition, find: getGames }),
    ],
  },
  {
    name: 'Profile Type',
    checks: [{ name: 'Profile API Fallback', description: NEEDS_LOGIN, run: checkProfileFallback }],
  },
];

/**
 * Never rejects because of a failed check. The `await` inside `try` is needed for that: a promise
 * returned directly would reject past the `catch`. `run` is called apart from its check, so it
 * must not use `this`.
 */
export async function runCheck({ run }: Check, context: CheckContext): Promise<CheckResult> {
  try {
    await run(context);
    return { passed: true };
  } catch (failure) {
    return { passed: false, message: toError(failure).message };
  }
}
