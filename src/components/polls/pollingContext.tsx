import { type ComponentType, createContext, useContext } from 'react';
import { useNetInfo } from '@/services/network';

const LivePollingContext = createContext({ isOffline: false });

const [ONLINE, OFFLINE] = [{ isOffline: false }, { isOffline: true }];

export const useIsPollingOffline = (): boolean => useContext(LivePollingContext).isOffline;

/**
 * Provides the network state for `useIsPollingOffline`. Until the phone is known to be online, all buttons of a poll
 * are disabled.
 */
export function withPollingProvider(Screen: ComponentType): ComponentType {
  return function LivePollingProvider() {
    const { isInternetReachable } = useNetInfo();
    return (
      <LivePollingContext value={isInternetReachable ? ONLINE : OFFLINE}>
        <Screen />
      </LivePollingContext>
    );
  };
}
