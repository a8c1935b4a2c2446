import { phoneOptions } from './phoneOptions';

/** Fake of a Wi-Fi network in which only this machine can be reached; see `requests.ts`. */
export const netInfo = {
  getCurrentState: async () => ({
    type: 'wifi',
    isConnected: true,
    details: {},
    // iOS doesn't report this. Android checks it with a server on the internet, which can't be reached here.
    ...(phoneOptions.system === 'android' && { isInternetReachable: false }),
  }),
};
