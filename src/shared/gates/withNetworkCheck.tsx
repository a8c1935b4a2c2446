import { type ComponentType, useEffect, useState } from 'react';
import { Logger } from '@/services/logging/logger';
import { fetchNetworkState, useNetInfo } from '@/services/network';
import { hoistScreenStatics, mergeProps } from './hoistScreenStatics';

interface Added {
  /** Null while the network state is unknown. */
  isOnline: boolean | null;
}

const logger = new Logger('withNetworkCheck');

/**
 * Shows `OfflineScreen` if the phone is offline when the screen opens, until the phone is online. Losing the connection
 * later changes nothing.
 */
export function withNetworkCheck<Props extends object>(
  Screen: ComponentType<Props>,
  OfflineScreen: ComponentType<Props>,
): ComponentType<Omit<Props, keyof Added>> {
  return hoistScreenStatics(Screen, 'WithNetworkCheck', (props: Omit<Props, keyof Added>) => {
    const [isOffline, setIsOffline] = useState(false);
    const { isInternetReachable: isOnline } = useNetInfo();

    useEffect(() => {
      fetchNetworkState().then(
        ({ isInternetReachable }) => setIsOffline(!isInternetReachable),
        (error) => logger.warn('The network state is unknown', error),
      );
    }, []);
    useEffect(() => {
      if (isOnline) setIsOffline(false);
    }, [isOnline]);

    const Shown = isOffline ? OfflineScreen : Screen;
    return <Shown {...mergeProps<Props, Added>(props, { isOnline })} />;
  });
}
