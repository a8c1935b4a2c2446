import NetInfo from '@react-native-community/netinfo';

export interface NetworkState {
  /** The kind of connection; "none" and "unknown" mean that there is no usable one. */
  type: string;
  isConnected: boolean | null;
  /** Null while the platform doesn't know yet. */
  isInternetReachable: boolean | null;
  details: object | null;
}

// Android, and the library on iOS, ask one address of Google's whether the internet can be reached, which some
// networks and countries block. So a connection counts, and a request that fails tells the rest.
NetInfo.configure({ reachabilityShouldRun: () => false });

const withReachability = (state: NetworkState): NetworkState => ({
  ...state,
  isInternetReachable: state.isConnected,
});

export const readNetworkState = (): Promise<NetworkState> => NetInfo.fetch().then(withReachability);

/** Calls back soon with the current state, then at each change; the answer ends it. */
export const onNetworkStateChange = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener((state) => listener(withReachability(state)));
