import { useState } from 'react';
import { TextBox } from '@/components/textInputs/textInputPresets';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import {
  OnboardingDefaultFooter,
  OnboardingPage,
  OnboardingWrapper,
  wizardStyles,
} from './OnboardingWrapper';
import { useSharedData } from './sharedData';

const MAX_HEADLINE_LENGTH = 200;

export function OnboardingHeadlineScreen() {
  const sharedData = useSharedData();
  const { translate } = useLocale();
  const { background } = useThemedStyles(wizardStyles);
  const [text, setText] = useState(sharedData.headline?.text ?? '');

  return (
    <OnboardingWrapper
      defaultCurrentPage={3}
      sharedData={{ ...sharedData, headline: { text } }}
      hasError={text.length > MAX_HEADLINE_LENGTH}
    >
      <OnboardingPage
        title={translate('Onboarding-Headline-Title')}
        subtitle={translate('Onboarding-Headline-Subtitle')}
      >
        <TextBox
          mode="outlined"
          backgroundColor={background.backgroundColor}
          characterLimit={MAX_HEADLINE_LENGTH}
          onChangeText={setText}
          textInput={{
            value: text,
            accessibilityLabel: translate('Onboarding-Headline-Input-Accessibility'),
            returnKeyType: 'done',
            submitBehavior: 'blurAndSubmit',
          }}
        />
      </OnboardingPage>
      <OnboardingDefaultFooter />
    </OnboardingWrapper>
  );
}
