import type { ApolloClient } from '@apollo/client';
import { ATTENDEE_PROFILE_VISIBILITY } from '@/database/people/attendeeConstants';
import { GET_CURRENT_USER_DATA } from '@/graphql/operations/users';
import type { AttendeeProfile } from '@/graphql/resolvers/people/attendeeMapping';

/**
 * Whether the attendee can connect with others, which guests can't. False until the profile is loaded, since only the
 * profile says whether they are a guest.
 */
export const canConnect = (profile: Partial<Pick<AttendeeProfile, 'id' | 'isGuest'>> | null | undefined) =>
  Boolean(profile?.id && !profile.isGuest);

interface StoredProfile {
  biography: string | null;
  profileImage: string | null;
  visibility: number;
}

/**
 * Converts an edited profile to the fields that the phone stores. If only the visibility has changed, the result
 * contains nothing else.
 */
export function mapToAttendee<Profile extends StoredProfile>(profile: Profile, isVisibilityOnly: boolean) {
  const { biography, profileImage, visibility, ...others } = profile;
  if (isVisibilityOnly) return { profileVisibility: visibility };
  return { bio: biography, profileImageUrl: profileImage, profileVisibility: visibility, ...others };
}

export async function fetchCurrentUserProfile(
  client: ApolloClient,
  eventId: string,
): Promise<AttendeeProfile | null> {
  const { data } = await client.query({
    query: GET_CURRENT_USER_DATA,
    variables: { eventId },
    fetchPolicy: 'no-cache',
  });
  return data?.event?.user?.profile ?? null;
}

/** Whether the user's profile is public. If the user hasn't decided, the event's default applies. */
export function isCurrentUserVisible(
  profileVisibility: number | null | undefined,
  eventDefault = false,
): boolean {
  if (profileVisibility === ATTENDEE_PROFILE_VISIBILITY.PUBLIC) return true;
  return profileVisibility === ATTENDEE_PROFILE_VISIBILITY.PRIVATE ? false : eventDefault;
}

export interface FieldCompletion {
  hasProfilePicture?: boolean;
  unfilledFieldGroupNames?: readonly string[] | null;
}

/** Whether to ask the attendee to complete their profile. */
export function isProfileBlockDisplayable(
  completion: FieldCompletion | null | undefined,
  isUserHidden: boolean,
  isShown: boolean,
): boolean {
  if (!completion || !isShown) return false;
  const { hasProfilePicture, unfilledFieldGroupNames } = completion;
  return hasProfilePicture === false || !!unfilledFieldGroupNames?.length || isUserHidden;
}
