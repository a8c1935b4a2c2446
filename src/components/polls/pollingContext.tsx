import { type ComponentType, createContext, useContext } from 'react';
import { useNetInfo } from '@/services/network';

const LivePollingContext = createContext({ isOffline: false });

const [ONLINE, OFFLINE] = [{ isOffline: false }, { isOffline: true }];

export const useIsPollingOffline = (): boolean => useContext(LivePollingContext).isOffline;

/** Nothing of a poll can be pressed until the network is known to be there. */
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
