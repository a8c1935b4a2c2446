import { Form } from 'react-final-form';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { ProfileCardEditInput } from '@/components/profile/editing/ProfileCardEditInput';
import { useLocale } from '@/localization/LocaleContext';
import { OnboardingDefaultFooter, OnboardingPage, OnboardingWrapper } from './OnboardingWrapper';
import { useSharedData } from './sharedData';

export function OnboardingMainDetailsScreen() {
  const sharedData = useSharedData();
  const { userInfo, eventInfo, profile } = sharedData;
  const { userName, title, company, isLoggedIn } = userInfo;
  const [firstName, lastName] = userName.split(' ');
  const { translate } = useLocale();

  return (
    <OnboardingWrapper defaultCurrentPage={2} sharedData={sharedData}>
      <OnboardingPage
        title={translate('Onboarding-ProfileEdit-Header')}
        subtitle={translate('Onboarding-ProfileEdit-Subtitle')}
      >
        <Form initialValues={{ firstName, lastName, title, company }} onSubmit={() => undefined}>
          {() => (
            <LightSurfaceThemeProvider>
              <ProfileCardEditInput
                isGuest={!isLoggedIn}
                canEditImage={false}
                profileImageUrl={profile?.profileImageUri}
                profileImagePlaceHolderName="dynamicProfile_default_empty_large"
                eventIconUrl={eventInfo.icon}
              />
            </LightSurfaceThemeProvider>
          )}
        </Form>
      </OnboardingPage>
      <OnboardingDefaultFooter shadow />
    </OnboardingWrapper>
  );
}
