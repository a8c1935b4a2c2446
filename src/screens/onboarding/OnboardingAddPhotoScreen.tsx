import { useRef, useState } from 'react';
import { ProfilePhotoEdit } from '@/components/profile/ProfilePhotoEdit';
import { useLocale } from '@/localization/localeContext';
import type { PickedImage } from '@/platform/imagePicker';
import { ImagePicker, type ImagePickerHandle } from '@/shared/ImagePicker';
import { OnboardingDefaultFooter, OnboardingPage, OnboardingWrapper } from './OnboardingWrapper';
import { type SharedData, useSharedData } from './sharedData';

const PHOTO = { width: 1280, height: 1280, compressImageQuality: 0.8, cropping: true };

export function OnboardingAddPhotoScreen() {
  const sharedData = useSharedData();
  const { userInfo, eventInfo } = sharedData;
  const { translate } = useLocale();
  const picker = useRef<ImagePickerHandle>(null);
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
          handleChangeProfilePicture={() => picker.current?.show()}
        />
      </OnboardingPage>
      <ImagePicker ref={picker} options={PHOTO} onTakePicture={keep} onSelectedPictures={keep} />
      <OnboardingDefaultFooter shadow />
    </OnboardingWrapper>
  );
}
