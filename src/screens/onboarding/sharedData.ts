import type { RouteParams } from '@/navigation/routeParams';
import { useNavigationParams } from '@/navigation/useNavigationParams';

export type SharedData = NonNullable<NonNullable<RouteParams['OnboardingStep0']>['sharedData']>;

/** Sample data, since the wizard neither knows the user nor stores anything. */
const SAMPLE = {
  userInfo: { userName: 'Robin Alder', isLoggedIn: true, title: 'Cartographer', company: 'Meridian Works' },
  eventInfo: { eventName: 'Harbour Lights Summit' },
} satisfies SharedData;

/** Returns the data that the previous pages have passed on, with the sample data for what is missing. */
export function useSharedData(): SharedData & Required<Pick<SharedData, keyof typeof SAMPLE>> {
  const { sharedData } = useNavigationParams(
    'OnboardingStep0',
    'OnboardingStep1',
    'OnboardingStep2',
    'OnboardingStep3',
    'OnboardingStep4',
    'OnboardingRoot',
    'OnboardingAddPhoto',
    'OnboardingMainDetails',
    'OnboardingHeadline',
    'ProfileVisible',
  );
  return { ...SAMPLE, ...sharedData };
}
