// Only the component gallery and tests use this form: no screen of the app opens it.

import { useState } from 'react';
import { Form } from 'react-final-form';
import { StyleSheet } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import type { EditableSocialLink } from '@/components/forms/SocialMediaFormInput';
import { HeaderTextButton } from '@/components/headers/HeaderButton';
import { NoProfileImage } from '@/components/profile/NoProfileImage';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { KeyboardAwareScrollView } from '@/components/scrolling/KeyboardAwareScrollView';
import { AlwaysVisibleOfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useLocale } from '@/localization/LocaleContext';
import { CancelButton, SaveButton } from '../headerButtons';
import { type LinkUrls, toLinkUrls, toSocialLinks } from '../profileForm';
import { CCPALink, type CCPALinkProps } from '../sections/CCPALink';
import { type PersonalDetails, ProfileFields } from './ProfileFields';

type Details = PersonalDetails & { visibility: number; biography?: string };

interface Props extends CCPALinkProps {
  profile: Details & LinkUrls;
  profileImage?: string;
  contactName: string;
  readOnly?: boolean;
  isOffline?: boolean;
  isGuest?: boolean;
  manageProfileEnabled?: boolean;
  enableNewProfileEdit?: boolean;
  styleOverrideKey?: string;
  onSave: (profile: Details & LinkUrls) => void;
  onClose: () => void;
  onPhotoHeaderPress: () => void;
  onPressNewProfileEdit?: () => void;
}

const LINK_KINDS = ['twitter', 'linkedin', 'facebook', 'link'] as const;

function getHeaderPhoto({ profileImage, isGuest, manageProfileEnabled, onPhotoHeaderPress }: Props) {
  const ignore = () => undefined;
  if (isGuest || !manageProfileEnabled) {
    return {
      headerImage: (!isGuest && profileImage) || 'profile_image_placeholder',
      headerImageOnPress: ignore,
    };
  }
  return {
    headerImage: profileImage || <NoProfileImage onPress={onPhotoHeaderPress} />,
    headerImageEditable: true,
    // `NoProfileImage` is a button itself.
    headerImageOnPress: profileImage ? onPhotoHeaderPress : undefined,
  };
}

function toFormValues({ profile, readOnly = false }: Props): Details & { socialMedia: EditableSocialLink[] } {
  const { twitterUrl, linkedInUrl, facebookUrl, websiteUrl, ...details } = profile;
  return {
    ...details,
    socialMedia: toSocialLinks(profile, LINK_KINDS, readOnly).filter(({ attached }) => attached),
  };
}

/**
 * A simpler editor for the attendee's own profile, without the profile card and the organiser's settings for single
 * fields.
 */
export function ProfileScreenView(props: Props) {
  const { contactName, isOffline, onSave } = props;
  const { translate } = useLocale();
  const [initial] = useState(() => toFormValues(props));
  return (
    <Form<typeof initial>
      initialValues={initial}
      onSubmit={({ socialMedia, ...details }) => void onSave({ ...details, ...toLinkUrls(socialMedia) })}
    >
      {({ handleSubmit }) => (
        <AnimatedScreen
          {...getHeaderPhoto(props)}
          headerImageAccessibilityLabel={translate('ContactDetail-Image', { contactName })}
          headerLeft={<CancelButton onPress={props.onClose} styleOverrideKey={props.styleOverrideKey} />}
          headerRight={[
            props.enableNewProfileEdit && (
              <HeaderTextButton
                key="new"
                label="New Profile Edit"
                onPress={() => props.onPressNewProfileEdit?.()}
                testID="profile-edit-new"
              />
            ),
            <SaveButton
              key="save"
              disabled={isOffline}
              onPress={handleSubmit}
              styleOverrideKey={props.styleOverrideKey}
            />,
          ]}
          styleOverrideKey={props.styleOverrideKey}
        >
          {({ headerHeight }) => (
            <LightSurface>
              <KeyboardAwareScrollView
                contentContainerStyle={[styles.page, { paddingTop: headerHeight }]}
                snackbar={isOffline ? AlwaysVisibleOfflineSnackbar : undefined}
                testID="edit-profile-scroll-view"
              >
                <ProfileFields
                  initial={initial}
                  hasLinks={initial.socialMedia.length > 0}
                  readOnly={props.readOnly}
                />
                <CCPALink
                  ccpaData={props.ccpaData}
                  onClickPrivacy={props.onClickPrivacy}
                  testID="login-name-challenge-privacy-policy-ccpa"
                />
              </KeyboardAwareScrollView>
            </LightSurface>
          )}
        </AnimatedScreen>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({ page: { paddingBottom: 32 } });
