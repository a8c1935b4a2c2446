import NetInfo from '@react-native-community/netinfo';
import { operatingSystem } from '../device/operatingSystem';

export interface NetworkState {
  /** The kind of connection; "none" and "unknown" mean that there is no usable one. */
  type: string;
  isConnected: boolean | null;
  /** Null while the platform doesn't know yet. */
  isInternetReachable: boolean | null;
  details: object | null;
}

// iOS doesn't say whether the internet can be reached. The library would ask one address of Google's, which
// some networks and countries block; so a connection counts, and a request that fails tells the rest.
NetInfo.configure({ reachabilityShouldRun: () => false });

const withReachability = (state: NetworkState): NetworkState =>
  operatingSystem === 'ios' ? { ...state, isInternetReachable: state.isConnected } : state;

export const readNetworkState = (): Promise<NetworkState> => NetInfo.fetch().then(withReachability);

/** Calls back soon with the current state, then at each change; the answer ends it. */
export const onNetworkStateChange = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener((state) => listener(withReachability(state)));
