import { useEffect, useRef, useState } from 'react';
import { CompactTextHeader } from '@/components/headers/TextHeader';
import { useGoBack } from '@/components/headers/useGoBack';
import type { ActionSheetHandle } from '@/components/menus/ActionSheet';
import { useFocusCheck, useLeaveScreen } from '@/components/navigationAccessors';
import { ApolloErrorScreen, ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { LoadingScreen } from '@/components/spinners/LoadingScreen';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/localeContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import type { PickedImage } from '@/platform/pictures/imagePicker';
import { toError } from '@/services/errors';
import type { Loadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import { useShowAlert } from '@/shared/alerts/useShowAlert';
import { useDraft } from '@/shared/drafts/useDraft';
import { useCcpaLink } from '@/shared/links/useCcpaLink';
import { ImagePicker, PROFILE_PHOTO } from '@/shared/people/ImagePicker';
import { LoginPromptScreen } from '@/shared/people/LoginPromptScreen';
import { useProfileSettings } from '@/shared/people/useProfileSettings';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { useScreenLock } from '@/shared/useScreenLock';
import { CancelButton } from './headerButtons';
import { ProfileEditScreen } from './ProfileEditScreen';
import { ProfileEditScreenPlaceholder } from './ProfileEditScreenPlaceholder';
import type { ProfileValues } from './profileForm';
import { followSave, getUnsettled, type ProfileChange } from './profileSaves';
import { type LoadedProfile, useProfileService } from './useProfileService';

const logger = new Logger('ProfileScreen');

function useLoadedProfile(isGuest: boolean): Loadable<LoadedProfile> {
  const { load } = useProfileService(isGuest);
  const [state, setState] = useState<Loadable<LoadedProfile>>({ is: 'loading' });
  const isLoading = state.is === 'loading';
  useEffect(() => {
    if (!isLoading) return;
    load().then(
      (value) => setState({ is: 'ready', value }),
      (failure) => {
        const error = toError(failure);
        logger.error(`Error fetching profile: ${error.message}`);
        setState({ is: 'failed', error, retry: () => setState({ is: 'loading' }) });
      },
    );
  }, [isLoading, load]);
  return state;
}

function useSaving(isGuest: boolean, onSaved: () => void) {
  const service = useProfileService(isGuest);
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const { showErrorAlert, dismissAlert } = useShowAlert();
  const isInFront = useFocusCheck();
  const leave = useLeaveScreen();
  const [state, setState] = useState<'editing' | 'saving' | 'failed'>('editing');
  const isUnderWay = useRef(false);

  async function save(change: ProfileChange): Promise<void> {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    const followed = followSave(eventId, change);
    setState('saving');
    try {
      await service.save(followed);
      setState('editing');
      onSaved();
      leave();
    } catch (error) {
      logger.error(`Error saving profile: ${toError(error).message}`);
      setState(isInFront() ? 'failed' : 'editing');
      const rest = followed.getRest();
      // After a logout it would change the profile of whoever has logged in since.
      if (!isInFront() && !followed.hasLoggedOut() && Object.keys(rest).length > 0) offerRetry(rest);
    } finally {
      followed.end();
      isUnderWay.current = false;
    }
  }

  /** Whoever has gone back meanwhile has left the only copy of their changes here. */
  const offerRetry = (change: ProfileChange) =>
    showErrorAlert({
      headerText: translate('Profile-ErrorMessage-Header'),
      bodyText: translate('Profile-ErrorMessage-Body'),
      options: [
        { label: translate('ProfileScreen-CancelButton') },
        { label: translate('Profile-ErrorMessage-RetryButton') },
      ],
      onOptionSelected(position) {
        dismissAlert();
        if (position === 1) void save(change);
      },
    });

  const dismissFailure = () => setState((current) => (current === 'failed' ? 'editing' : current));

  return { state, save, dismissFailure };
}

/** Without the visibility: a switch that isn't saved yet must not look as if it were. */
interface ProfileDraft {
  changes?: Omit<Partial<ProfileValues>, 'visibility'>;
  photo?: PickedImage;
}

interface EditorProps extends LoadedProfile {
  unsettled: ProfileChange;
  isGuest: boolean;
  settings: ReturnType<typeof useProfileSettings>;
  ccpaLink: ReturnType<typeof useCcpaLink>;
}

function Editor({ isGuest, settings, ccpaLink, ...loaded }: EditorProps) {
  const { styleOverrideKey } = useNavigationParams('Profile');
  const picker = useRef<ActionSheetHandle>(null);
  const draft = useDraft<ProfileDraft>('profile');
  const [photo, setPhoto] = useState(() => draft.read()?.photo);
  const { state, save, dismissFailure } = useSaving(isGuest, draft.forget);

  const keep = (news: ProfileDraft) => draft.keep({ ...draft.read(), ...news });
  function choosePhoto(image: PickedImage) {
    setPhoto(image);
    keep({ photo: image });
  }

  return (
    <>
      <ProfileEditScreen
        {...loaded}
        isGuest={isGuest}
        isOffline={useIsOffline()}
        profileImage={photo?.path ?? loaded.profile.profileImage}
        plannerSettings={settings.formattedProfileSettings}
        cardDesign={settings.formattedProfileDesignSettings}
        {...ccpaLink}
        styleOverrideKey={styleOverrideKey}
        draft={draft.read()?.changes}
        onChange={({ visibility, ...changes }) => keep({ changes })}
        onPhotoHeaderPress={() => picker.current?.show()}
        hasFailed={state === 'failed'}
        onDismissFailure={dismissFailure}
        onSave={(input) => save({ ...input, ...(photo && { photo }) })}
        onClose={useGoBack()}
      />
      <ImagePicker
        ref={picker}
        options={PROFILE_PHOTO}
        onTakePicture={choosePhoto}
        onSelectedPictures={(image) => choosePhoto(image)}
      />
      {state === 'saving' && <LoadingScreen />}
    </>
  );
}

const useWaitingHeader = () => ({ headerLeft: <CancelButton onPress={useGoBack()} /> });

function WaitingScreen() {
  const title = useLocale().translate('Edit-Profile');
  return (
    <ApolloLoadingScreen headerProps={{ ...useWaitingHeader(), title, headerTitle: CompactTextHeader }}>
      <ProfileEditScreenPlaceholder />
    </ApolloLoadingScreen>
  );
}

function OwnProfile({ attendeeId, isGuest }: { attendeeId: string; isGuest: boolean }) {
  const { eventId } = useEventContext();
  // Before the profile is asked for.
  const [unsettled] = useState(() => getUnsettled(eventId));
  const state = useLoadedProfile(isGuest);
  const settings = useProfileSettings();
  // Read while the profile loads, or its coming would draw the whole form again.
  const ccpaLink = useCcpaLink();
  const headerProps = useWaitingHeader();
  useScreenLock('ProfileScreen');
  useScreenViewTracking({ id: 'profile_viewed', entity_id: attendeeId });

  const failure = [state, settings.state].find((part) => part.is === 'failed');
  if (failure) return <ApolloErrorScreen headerProps={headerProps} onRefresh={async () => failure.retry()} />;
  // Without the planner's rules every field would be open.
  if (state.is !== 'ready' || settings.state.is !== 'ready') return <WaitingScreen />;
  return <Editor {...state.value} {...{ unsettled, settings, ccpaLink, isGuest }} />;
}

/** Edits the profile of whoever is signed in. A link leads here without naming an attendee. */
export function ProfileScreen() {
  const { attendee } = useNavigationParams('Profile');
  const { attendeeId, attendeeIsGuest, error, refetch } = useUserInfo();
  const headerProps = useWaitingHeader();

  if (attendeeId)
    return <OwnProfile attendeeId={attendeeId} isGuest={Boolean(attendee?.isGuest || attendeeIsGuest)} />;
  if (error) return <ApolloErrorScreen headerProps={headerProps} onRefresh={refetch} />;
  if (attendeeId === undefined) return <WaitingScreen />;
  return (
    <LoginPromptScreen
      title="Edit-Profile"
      prompt="Profile-AccountLockedCard-Body"
      testID="profile-login-prompt"
    />
  );
}
