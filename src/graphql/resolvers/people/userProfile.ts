import { logAndRethrow } from '@/database/logAndRethrow';
import { ATTENDEE_PROFILE_VISIBILITY_FOR_GRAPH } from '@/database/people/attendeeConstants';
import { toError } from '@/services/errors';
import type { ResultOf } from '@/services/gql';
import { remoteGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import type { ResolverContext, ResolverModule } from '../../resolverFramework/resolverContext';
import { refreshOwnProfile } from './attendee';
import { readProfileVisibility } from './attendeeMapping';

/** The attendee's own profile as the GraphQL service keeps it, for editing. */
interface UserProfile {
  id?: string;
  /** As stored on the phone: a value of `ATTENDEE_PROFILE_VISIBILITY`. */
  visibility: number;
  profileImage: string | null;
  [field: string]: unknown;
}

type ProfileInput = { visibility?: keyof typeof ATTENDEE_PROFILE_VISIBILITY_FOR_GRAPH };

const ME_QUERY = remoteGql(`
  query ME($locale: String) {
    me {
      id
      address(locale: $locale) { country countryCode city region regionCode }
      biography company designation facebookUrl firstName lastName linkedInUrl prefix profilePicture title
      twitterUrl visibility websiteUrl
    }
  }
`);

const UPDATE_PROFILE_SECURED = remoteGql(`
  mutation UPDATE_PROFILE_SECURED($profile: ProfileSecuredUpdateInput!, $locale: String) {
    updateProfileSecured(profile: $profile, locale: $locale) {
      id
      address { country countryCode city region regionCode }
      prefix firstName lastName designation company title biography facebookUrl twitterUrl linkedInUrl
      websiteUrl profilePicture visibility allowPushNotifications allowAppointmentPushNotifications
    }
  }
`);

type OnlineProfile = ResultOf<typeof ME_QUERY>['me'];

const logger = new Logger('UserProfileResolver');

const toUserProfile = (profile: OnlineProfile | undefined): UserProfile => ({
  ...profile,
  __typename: 'UserProfile',
  profileImage: profile?.profilePicture || null,
  visibility: readProfileVisibility(profile?.visibility),
});

async function userProfileResolver(
  _parent: object,
  { locale }: { locale?: string },
  context: ResolverContext,
): Promise<UserProfile> {
  const query = context.client.query({
    query: ME_QUERY,
    variables: { locale },
    fetchPolicy: 'no-cache',
    context,
  });
  const { data } = await logAndRethrow(query, logger, 'Error fetching user profile: ');
  return toUserProfile(data?.me);
}

async function updateUserProfileResolver(
  _parent: object,
  { input, locale }: { input: ProfileInput; locale?: string },
  context: ResolverContext,
): Promise<UserProfile> {
  const { visibility, ...profile } = input;
  const visibilityWord =
    visibility === undefined ? {} : { visibility: ATTENDEE_PROFILE_VISIBILITY_FOR_GRAPH[visibility] };
  const update = context.client.mutate({
    mutation: UPDATE_PROFILE_SECURED,
    variables: { profile: { ...profile, ...visibilityWord }, locale },
  });
  const { data } = await logAndRethrow(update, logger, 'Error posting user profile: ').catch((failure) => {
    refreshOwnProfile(context).catch((error: unknown) =>
      logger.error('Could not refresh the profile after a failed change', toError(error).message),
    );
    throw failure;
  });
  return toUserProfile(data?.updateProfileSecured);
}

export const userProfileResolvers: ResolverModule = {
  Query: { userProfile: userProfileResolver, updateUserProfile: updateUserProfileResolver },
};
