/** What screens share, for the floors above. */

export {
  fetchNetworkState,
  isNetInfoMocked,
  MockOfflineState,
  mockNetInfoState,
  useNetInfo,
} from '@/services/network';
export { useBannerSettings } from './banners/useBannerSettings';
export { useConfig } from './configContext';
export { useAsyncStorage } from './deviceStorage';
export { useEnhancedDiscussions } from './discussions/useEnhancedDiscussions';
export { useGoBackOnAccessCheckFailure } from './gates/useGoBackOnAccessCheckFailure';
export { useOpenSocialLink } from './links/useOpenSocialLink';
export { useResolveAndNavigateToUrl } from './links/useResolveAndNavigateToUrl';
export { usePaginatedData } from './refetch/usePaginatedData';
export { useRefetch } from './refetch/useRefetch';
export { useRefetchOnReplicationComplete } from './refetch/useRefetchOnReplicationComplete';
export { useScreenDuration } from './screenTime';
export { SubscriptionErrors } from './subscriptions/subscriptionErrors';
export { useRecoverableSubscription } from './subscriptions/useRecoverableSubscription';
export { useBackToHomeScreen } from './useBackToHomeScreen';
export { useDebounceValue } from './useDebounceValue';
export { useEventId } from './useEventId';
export { useExitEvent } from './useExitEvent';
export { useLogEntity } from './useLogEntity';
export { usePlexaConfig } from './usePlexaConfig';
export { useScreenLock } from './useScreenLock';
export { useShowAlert } from './useShowAlert';
export { GET_CURRENT_USER_ATTENDEE_ID, useUserInfo } from './useUserInfo';
