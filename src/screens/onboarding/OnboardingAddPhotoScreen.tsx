import { useRef, useState } from 'react';
import type { ActionSheetHandle } from '@/components/menus/ActionSheet';
import { ProfilePhotoEdit } from '@/components/profile/editing/ProfilePhotoEdit';
import { MAX_COLUMN_WIDTH } from '@/components/tabletLayout';
import { useLocale } from '@/localization/LocaleContext';
import type { PickedImage } from '@/platform/images/imagePicker';
import { ImagePicker, PROFILE_PHOTO } from '@/shared/people/ImagePicker';
import { OnboardingDefaultFooter, OnboardingPage, OnboardingWrapper } from './OnboardingWrapper';
import { type SharedData, useSharedData } from './sharedData';

export function OnboardingAddPhotoScreen() {
  const sharedData = useSharedData();
  const { userInfo, eventInfo } = sharedData;
  const { translate } = useLocale();
  const picker = useRef<ActionSheetHandle>(null);
  const [profile, setProfile] = useState<NonNullable<SharedData['profile']>>({});
  const keep = ({ path, mime }: PickedImage) => setProfile({ profileImageUri: path, profileImageType: mime });

  return (
    <OnboardingWrapper defaultCurrentPage={1} sharedData={{ ...sharedData, profile }}>
      <OnboardingPage
        title={translate(`Onboarding-AddPhoto-${profile.profileImageUri ? 'Existing' : 'New'}-Title`)}
        subtitle={translate('Onboarding-AddPhoto-Subtitle-Stat')}
      >
        <ProfilePhotoEdit
          profileImageUrl={profile.profileImageUri}
          eventIconUrl={eventInfo.icon}
          displayName={userInfo.userName}
          title={userInfo.title}
          company={userInfo.company}
          footerLabel={translate('Onboarding-AddPhoto-Attendee-Label')}
          widthOverride={MAX_COLUMN_WIDTH}
          handleChangeProfilePicture={() => picker.current?.show()}
        />
      </OnboardingPage>
      <ImagePicker ref={picker} options={PROFILE_PHOTO} onTakePicture={keep} onSelectedPictures={keep} />
      <OnboardingDefaultFooter shadow />
    </OnboardingWrapper>
  );
}
