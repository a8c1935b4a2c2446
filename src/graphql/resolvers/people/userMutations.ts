import type { ApolloClient } from '@apollo/client';
import { writeToCache } from '../../cacheEntries';
import type { Model } from '../../models';
import { GET_ATTENDEE_RECOMMENDATIONS } from '../../operations/attendeeDirectory';
import { USER_AND_RELATED_FIELDS_FRAGMENT } from '../../operations/users';
import type { ResolverContext, ResolverModule } from '../../resolverContext';
import { asEventField } from '../injectContext';
import { attendeeResolverDefinition } from './attendee';
import { removeUserData } from './removeUserData';
import { toUser, type User, userResolver, userResolverDefinition } from './user';

type UserChange = Partial<Omit<User, 'id'>>;

async function updateUserMutation(
  _parent: object,
  { eventId, user }: { eventId?: string; user: UserChange },
  context: ResolverContext,
): Promise<Model<User> | null> {
  if (!eventId) return null;
  const change = { ...user, id: eventId, type: 'UserData' };
  const stored = await context.eventDatabase.updateDocument('UserData', eventId, change);
  return showUser(context.client, eventId, stored);
}

/** Ends what the phone knows of the signed-in attendee, in the database and on the screens. */
async function removeUserMutation(
  _parent: object,
  { eventId, attendeeId }: { eventId?: string; attendeeId?: string },
  { client, eventDatabase }: ResolverContext,
): Promise<Model<User> | null> {
  if (!eventId) return null;
  await removeUserData(eventId, attendeeId, eventDatabase);
  const anonymous = showUser(client, eventId, { id: eventId });
  const withoutProfile = { ...anonymous, profile: null };
  writeToCache(client, 'User', eventId, USER_AND_RELATED_FIELDS_FRAGMENT, withoutProfile);
  client.writeQuery({
    query: GET_ATTENDEE_RECOMMENDATIONS,
    data: { getAttendeeRecommendations: { data: null, __typename: 'RecommendationPaginatedResults' } },
  });
  if (attendeeId) attendeeResolverDefinition.removeItemFromCache(client.cache, attendeeId);
  return anonymous;
}

function showUser(client: ApolloClient, eventId: string, document: object): Model<User> {
  const user = toUser(document);
  userResolverDefinition.writeToCache(client, eventId, user);
  return user;
}

export const userResolvers: ResolverModule = {
  Query: { user: asEventField(userResolver) },
  Mutation: { updateUser: updateUserMutation, removeUser: removeUserMutation },
  Event: { user: userResolver },
};
