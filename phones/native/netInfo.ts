import { phone } from './phone';

/** A network on which only this machine answers; see requests.ts. */
export const netInfo = {
  getCurrentState: async () => ({
    type: 'wifi',
    isConnected: true,
    details: {},
    // iOS doesn't tell, and Android's own check asks a foreign address.
    ...(phone.system === 'android' && { isInternetReachable: false }),
  }),
};
