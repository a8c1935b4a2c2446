import { phoneOptions } from './phoneOptions';

/** A network on which only this machine answers; see requests.ts. */
export const netInfo = {
  getCurrentState: async () => ({
    type: 'wifi',
    isConnected: true,
    details: {},
    // iOS doesn't tell, and Android's own check asks a foreign address.
    ...(phoneOptions.system === 'android' && { isInternetReachable: false }),
  }),
};
