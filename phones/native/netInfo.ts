/** A network on which only this machine answers; see fetch.ts. */
export const netInfo = {
  getCurrentState: async () => ({
    type: 'wifi',
    isConnected: true,
    details: {},
    // iOS doesn't tell.
    ...(process.env.EXPO_OS === 'android' && { isInternetReachable: true }),
  }),
  configure: () => undefined,
  addListener: () => undefined,
  removeListeners: () => undefined,
};
