import type { ApolloClient } from '@apollo/client';
import { ATTENDEE_PROFILE_VISIBILITY } from '@/database/people/attendeeConstants';
import { GET_CURRENT_USER_DATA } from '@/graphql/operations/users';
import type { AttendeeProfile } from '@/graphql/resolvers/people/attendeeMapping';

/** Guests can't connect with others. Whether somebody is one is known only with the profile. */
export const canConnect = (profile: Partial<Pick<AttendeeProfile, 'id' | 'isGuest'>> | null | undefined) =>
  Boolean(profile?.id && !profile.isGuest);

interface StoredProfile {
  biography: string | null;
  profileImage: string | null;
  visibility: number;
}

/** The edited profile with the names of the fields that the phone stores; the visibility alone, if that changed. */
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

/** Attendees who haven't chosen follow the event. */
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
