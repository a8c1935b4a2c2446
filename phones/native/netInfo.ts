/** A network on which only this machine answers; see fetch.ts. */
export const netInfo = {
  getCurrentState: async () => ({
    type: 'wifi',
    isConnected: true,
    details: {},
    // iOS doesn't tell, and Android's own check asks a foreign address.
    ...(process.env.EXPO_OS === 'android' && { isInternetReachable: false }),
  }),
  configure: () => undefined,
  addListener: () => undefined,
  removeListeners: () => undefined,
};
