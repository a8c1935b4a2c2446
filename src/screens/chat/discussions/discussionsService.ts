/** The context that sends an operation to the discussions service. */
export const DISCUSSIONS_SERVICE = { clientName: 'video-discussions' };
