// A phone that allows notifications, and gets none.
const subscribe = () => ({ remove: () => undefined });

export const AndroidImportance = {};
export const AndroidNotificationVisibility = {};
export const getPermissionsAsync = async () => ({ granted: true });
export const getDevicePushTokenAsync = async () => ({ data: 'device-token' });
export const getPresentedNotificationsAsync = async () => [];
export const getLastNotificationResponse = () => null;
export const setNotificationChannelAsync = async () => null;
export const setNotificationHandler = () => undefined;
export const addPushTokenListener = subscribe;
export const addNotificationReceivedListener = subscribe;
export const addNotificationResponseReceivedListener = subscribe;
