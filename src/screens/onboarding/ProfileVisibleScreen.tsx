import { useState } from 'react';
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { OnboardingOptionCard } from './OnboardingOptionCard';
import { OnboardingDefaultFooter, OnboardingPage, OnboardingWrapper } from './OnboardingWrapper';
import { useSharedData } from './sharedData';

export function ProfileVisibleScreen() {
  const sharedData = useSharedData();
  const { translate } = useLocale();
  const [isVisible, setIsVisible] = useState(sharedData.visible?.isVisible ?? false);

  return (
    <OnboardingWrapper defaultCurrentPage={4} sharedData={{ ...sharedData, visible: { isVisible } }}>
      <OnboardingPage
        title={translate('Onboarding-ProfileVisible-Title')}
        subtitle={translate('Onboarding-ProfileVisible-Subtitle')}
      >
        <View role="radiogroup" style={{ gap: 16 }}>
          <OnboardingOptionCard
            title={translate('Onboarding-ProfileVisible-VisibleCard-Title')}
            subtitle={translate('Onboarding-ProfileVisible-VisibleCard-Subtitle')}
            isSelected={isVisible}
            onPress={() => setIsVisible(true)}
          />
          <OnboardingOptionCard
            title={translate('Onboarding-ProfileVisible-HiddenCard-Title')}
            subtitle={translate('Onboarding-ProfileVisible-HiddenCard-Subtitle')}
            isSelected={!isVisible}
            onPress={() => setIsVisible(false)}
          />
        </View>
      </OnboardingPage>
      <OnboardingDefaultFooter />
    </OnboardingWrapper>
  );
}
