import { useContext, useRef, useState } from 'react';
import { Form } from 'react-final-form';
import { StyleSheet, View } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import { CompactTextHeader } from '@/components/headers/TextHeader';
import type { PlannerSettings } from '@/components/profile/editing/cardFields';
import { ProfileCardEditInput } from '@/components/profile/editing/ProfileCardEditInput';
import type { CardBranding } from '@/components/profile/ProfileCardFrame';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { KeyboardAwareScrollView } from '@/components/scrolling/KeyboardAwareScrollView';
import { AlwaysVisibleOfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { centeredColumn } from '@/components/tabletLayout';
import { useLocale } from '@/localization/LocaleContext';
import { FormChangeListener } from '@/shared/drafts/FormChangeListener';
import { ThemeContext } from '@/theme';
import { AddressEdit } from './address/AddressEdit';
import { CancelButton, SaveButton } from './headerButtons';
import {
  findChanges,
  getShownSections,
  type ProfileInput,
  type ProfileValues,
  summarizeRules,
  toFormValues,
  toProfileInput,
} from './profileForm';
import type { Profile } from './profileQueries';
import { CCPALink, type CCPALinkProps } from './sections/CCPALink';
import { FieldControlIndicator } from './sections/FieldControlIndicator';
import { HeadlineEdit } from './sections/HeadlineEdit';
import { ProfileVisibilityInput } from './sections/ProfileVisibilityInput';
import { SocialMediaLinksEdit } from './sections/SocialMediaLinksEdit';
import { profileTestIds } from './testIds';

interface Props extends CardBranding, CCPALinkProps {
  profile: Profile;
  /** The URL of the newly picked photo, or otherwise of the stored one. */
  profileImage: string | null;
  plannerSettings?: PlannerSettings;
  isGuest: boolean;
  isOffline: boolean;
  styleOverrideKey?: string;
  /** Unsaved changes from before, which are restored. */
  draft?: Partial<ProfileValues>;
  onChange: (changes: Partial<ProfileValues>) => void;
  onPhotoHeaderPress: () => void;
  /** Whether to show that the last save has failed. */
  hasFailed: boolean;
  onDismissFailure: () => void;
  onSave: (input: ProfileInput) => void;
  onClose: () => void;
}

function Sections({ profile, plannerSettings, isGuest, ...props }: Props) {
  const summary = summarizeRules(plannerSettings);
  const shown = getShownSections(profile, plannerSettings, isGuest);
  return (
    <View style={styles.sections}>
      <FieldControlIndicator {...summary} isGuest={isGuest} />
      <ProfileCardEditInput
        isGuest={isGuest}
        plannerSettings={plannerSettings}
        allFieldsReadOnly={summary.allFieldsReadOnly}
        cardDesign={props.cardDesign}
        eventIconUrl={props.eventIconUrl}
        logoImageUrl={props.logoImageUrl}
        profileImageUrl={props.profileImage}
        handleChangeProfilePicture={props.onPhotoHeaderPress}
      />
      {shown.headline && <HeadlineEdit rules={plannerSettings?.headline} />}
      {shown.address && <AddressEdit rules={plannerSettings?.location} />}
      {shown.socialLinks && <SocialMediaLinksEdit rules={plannerSettings?.socialMedia} />}
      <CCPALink
        ccpaData={props.ccpaData}
        onClickPrivacy={props.onClickPrivacy}
        testID={profileTestIds.CCPA}
      />
    </View>
  );
}

/** Returns a function that picks the values that the user has changed in this form. */
function useChanges(stored: ProfileValues) {
  const known = useRef<ProfileInput>(toProfileInput(stored));
  return (values: ProfileValues): ProfileInput => {
    const changes = findChanges(toProfileInput(values), known.current);
    // The next save sends these values again, since the service may have saved them even if this save fails.
    for (const name of Object.keys(changes) as (keyof ProfileInput)[]) delete known.current[name];
    return changes;
  };
}

export function ProfileEditScreen(props: Props) {
  const { isOffline, onChange, onSave } = props;
  const { translate } = useLocale();
  const { background2 } = useContext(ThemeContext).theme.colors.platform;
  const [stored] = useState(() => toFormValues(props.profile, props.plannerSettings));
  const [initialValues] = useState(() => ({ ...stored, ...props.draft }));
  const pickChanges = useChanges(stored);
  return (
    <Form<ProfileValues>
      initialValues={initialValues}
      subscription={{ invalid: true }}
      onSubmit={(values) => void onSave(pickChanges(values))}
    >
      {({ handleSubmit, invalid }) => (
        <>
          <AnimatedScreen
            title={translate('Edit-Profile')}
            headerTitle={CompactTextHeader}
            headerLeft={<CancelButton onPress={props.onClose} styleOverrideKey={props.styleOverrideKey} />}
            headerRight={
              <SaveButton
                disabled={isOffline || invalid}
                onPress={handleSubmit}
                styleOverrideKey={props.styleOverrideKey}
              />
            }
            styleOverrideKey={props.styleOverrideKey}
          >
            {({ headerHeight }) => (
              <BelowHeader headerHeight={headerHeight}>
                <LightSurface style={{ backgroundColor: background2 }}>
                  <KeyboardAwareScrollView
                    snackbar={isOffline ? AlwaysVisibleOfflineSnackbar : undefined}
                    testID={profileTestIds.EDITOR}
                  >
                    <ProfileVisibilityInput />
                    <Sections {...props} />
                    <FormChangeListener<ProfileValues>
                      onChange={(values) => onChange(findChanges(values, stored))}
                    />
                  </KeyboardAwareScrollView>
                </LightSurface>
              </BelowHeader>
            )}
          </AnimatedScreen>
          <Snackbar
            visible={props.hasFailed}
            icon="blocked_medium"
            title={translate('Profile-ErrorMessage-Header')}
            body={translate('Profile-ErrorMessage-Body')}
            duration="short"
            action={{ label: translate('Profile-ErrorMessage-RetryButton'), onPress: handleSubmit }}
            onDismiss={props.onDismissFailure}
          />
        </>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  sections: { ...centeredColumn, padding: 16, paddingBottom: 48, gap: 16 },
});
