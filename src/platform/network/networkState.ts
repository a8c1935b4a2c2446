import NetInfo from '@react-native-community/netinfo';

export interface NetworkState {
  /** The kind of connection; "none" and "unknown" mean that there is no usable one. */
  type: string;
  isConnected: boolean | null;
  /** Null while the platform doesn't know yet. */
  isInternetReachable: boolean | null;
  details: object | null;
}

// To test whether the internet is reachable, Android and NetInfo 12 on iOS request a Google URL, which some networks
// and countries block. So every connection counts as reachable, and requests show whether it really works.
NetInfo.configure({ reachabilityShouldRun: () => false });

const withReachability = (state: NetworkState): NetworkState => ({
  ...state,
  isInternetReachable: state.isConnected,
});

export const readNetworkState = (): Promise<NetworkState> => NetInfo.fetch().then(withReachability);

/**
 * Calls the listener with the current state, immediately or as soon as the platform has reported it, and then at each
 * change. Returns a function that removes the listener.
 */
export const onNetworkStateChange = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener((state) => listener(withReachability(state)));
