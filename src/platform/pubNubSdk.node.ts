import type PubNub from 'pubnub';

/** Jest has no `import()`. */
export const loadPubNub = async (): Promise<typeof PubNub> => require('pubnub');
