import type { RouteParams } from '@/navigation/routeParams';
import { useNavigationParams } from '@/navigation/useNavigationParams';

export type SharedData = NonNullable<NonNullable<RouteParams['OnboardingStep0']>['sharedData']>;

/** The wizard only shows the way: it stores nothing, and knows nobody. */
const SAMPLE = {
  userInfo: { userName: 'Robin Alder', isLoggedIn: true, title: 'Cartographer', company: 'Meridian Works' },
  eventInfo: { eventName: 'Harbour Lights Summit' },
} satisfies SharedData;

/** What the steps before have handed on, over the sample with which the first one begins. */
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
