import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';
import { track } from '@/account/analytics';
import { AuthManager } from '@/account/authManager';
import { useEventContext } from '@/database/eventContext';
import { ATTENDEE_PROFILE_VISIBILITY } from '@/database/people/attendeeConstants';
import { UPDATE_ATTENDEE, UPDATE_ATTENDEE_PROFILE_IMAGE } from '@/graphql/operations/attendees';
import { useLocale } from '@/localization/LocaleContext';
import type { PickedImage } from '@/platform/images/imagePicker';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { isCurrentUserVisible, mapToAttendee } from '@/shared/people/attendeeProfile';
import type { ProfileInput } from './profileForm';
import { GET_USER_PROFILE, type Profile, UPDATE_USER_PROFILE } from './profileQueries';

const { PUBLIC, PRIVATE } = ATTENDEE_PROFILE_VISIBILITY;

const withoutTypename = <Data extends object>(data: Data): Data => {
  const copy = { ...data };
  Reflect.deleteProperty(copy, '__typename');
  return copy;
};

type ProfileChange = ProfileInput & { photo?: PickedImage };

/** The last save by event ID. The next save and the editor wait until it has ended. */
const lastSaves = new Map<string, Promise<unknown>>();

// After a login, nothing waits for the previous attendee's saves.
broadcaster.subscribe(broadcastEvents.LOGIN_CHANGED, ({ eventId }: { eventId: string }) =>
  lastSaves.delete(eventId),
);

const afterSaves = <Data>(eventId: string, goOn: () => Promise<Data>): Promise<Data> =>
  (lastSaves.get(eventId) ?? Promise.resolve()).then(goOn);

/**
 * Returns functions that load the profile from the service and save it there. The copy on the phone is updated from
 * each response.
 */
export function useProfileService(isGuest: boolean) {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const { locale } = useLocale();

  return useMemo(() => {
    async function getRequest() {
      const headers = await AuthManager.getInstance().getTokenHeaders(eventId, environment);
      return { fetchPolicy: 'no-cache', context: { headers } } as const;
    }

    async function keepOnPhone({ address, ...profile }: Profile): Promise<void> {
      const attendee = mapToAttendee(
        { ...withoutTypename(profile), address: address && withoutTypename(address) },
        isGuest,
      );
      await client.mutate({ mutation: UPDATE_ATTENDEE, variables: { eventId, attendee, locale } });
    }

    async function load() {
      const hasLoggedOut = AuthManager.getInstance().watchForLogout(eventId);
      const { data } = await client.query({
        query: GET_USER_PROFILE,
        variables: { eventId, locale },
        ...(await getRequest()),
      });
      if (!data) throw new Error('The service returned no profile.');
      const { settings, webConfig } = data.event?.appConfig ?? {};
      const isVisible = isCurrentUserVisible(
        data.userProfile.visibility,
        settings?.defaultProfileVisibility === true,
      );
      const profile: Profile = { ...data.userProfile, visibility: isVisible ? PUBLIC : PRIVATE };
      if (!hasLoggedOut()) await keepOnPhone(profile);
      return {
        profile,
        logoImageUrl: webConfig?.logoImageOptimized,
        eventIconUrl: settings?.eventImageUrlOptimized || settings?.eventImageUrl,
      };
    }

    async function send({ photo, ...input }: ProfileChange, hasLoggedOut: () => boolean): Promise<void> {
      if (hasLoggedOut()) return;
      if (photo) {
        await client.mutate({
          mutation: UPDATE_ATTENDEE_PROFILE_IMAGE,
          variables: { eventId, profileImageUri: photo.path, profileImageType: photo.mime },
        });
        track({ id: 'profile_image_changed', event_id: eventId }, eventId);
      }
      // The photo's upload may have taken minutes.
      if (hasLoggedOut()) return;
      // If only the photo was changed, the profile is loaded again, since the phone still needs the photo's new URL.
      if (Object.keys(input).length === 0) {
        await load();
        return;
      }
      const { data } = await client.query({
        query: UPDATE_USER_PROFILE,
        variables: { eventId, input, locale },
        ...(await getRequest()),
      });
      if (!data) throw new Error('The service returned no profile.');
      if (!hasLoggedOut()) await keepOnPhone(data.updateUserProfile);
    }

    function save(change: ProfileChange): Promise<void> {
      // Watches for a logout from now on, not only once this save begins. Otherwise the save would change the profile
      // of an attendee who logs in while it waits.
      const hasLoggedOut = AuthManager.getInstance().watchForLogout(eventId);
      const saved = afterSaves(eventId, () => send(change, hasLoggedOut)).catch((error: unknown) => {
        // After a logout, the error would be shown to the next attendee.
        if (!hasLoggedOut()) throw error;
      });
      lastSaves.set(
        eventId,
        saved.catch(() => undefined),
      );
      return saved;
    }

    return { load: () => afterSaves(eventId, load), save };
  }, [client, environment, eventId, isGuest, locale]);
}

export type LoadedProfile = Awaited<ReturnType<ReturnType<typeof useProfileService>['load']>>;
