/**
 * Loads PubNub on the first call; later calls get the same module.
 */
export const loadPubNub = async () => (await import('pubnub')).default;
