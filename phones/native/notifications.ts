// A phone that allows notifications, and gets none.
const subscribe = () => ({ remove: () => undefined });

/** The press on a notification that has started the app, if any. */
export const launch: { response: object | null } = { response: null };

export const AndroidImportance = {};
export const AndroidNotificationVisibility = {};
export const getPermissionsAsync = async () => ({ granted: true });
export const getDevicePushTokenAsync = async () => ({ data: 'device-token' });
export const getPresentedNotificationsAsync = async () => [];
export const getLastNotificationResponse = () => launch.response;
export const clearLastNotificationResponse = () => Object.assign(launch, { response: null });
export const setNotificationChannelAsync = async () => null;
export const setNotificationHandler = () => undefined;
export const addPushTokenListener = subscribe;
export const addNotificationReceivedListener = subscribe;
export const addNotificationResponseReceivedListener = subscribe;
