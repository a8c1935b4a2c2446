import { useNetInfo } from '@/services/network';

/**
 * Whether the phone is offline or the network's state is still unknown. Other screens treat an unknown state as online,
 * but a login waits until it is known.
 */
export const useIsOfflineOrUnknown = (): boolean => !useNetInfo().isInternetReachable;
