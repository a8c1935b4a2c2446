import { useNavigation } from '@react-navigation/native';
import { ToolButton, ToolPage } from './common/controls';

const STEPS = [
  ['Welcome Screen', 'OnboardingRoot', 'devTools-onboarding-WelcomeButton'],
  ['Add a photo Screen', 'OnboardingAddPhoto', 'devTools-onboarding-PhotoButton'],
  ['Edit Main Details Screen', 'OnboardingMainDetails', 'devTools-onboarding-MainDetails'],
  ["What's your headline? Screen", 'OnboardingHeadline', 'devTools-onboarding-HeadlineButton'],
  ['Profile Visible Screen', 'ProfileVisible', 'devTools-onboarding-VisibleButton'],
] as const;

export function OnboardingWorkflowScreen() {
  const navigation = useNavigation();
  return (
    <ToolPage gap={42}>
      {STEPS.map(([label, route, testID]) => (
        <ToolButton key={route} label={label} testID={testID} onPress={() => navigation.navigate(route)} />
      ))}
    </ToolPage>
  );
}
