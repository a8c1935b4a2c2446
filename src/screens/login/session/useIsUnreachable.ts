import { useNetInfo } from '@/services/network';

/** Other screens take an unknown network for a working one. A login waits until it is sure. */
export const useIsUnreachable = (): boolean => !useNetInfo().isInternetReachable;
