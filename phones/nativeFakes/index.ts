// Stands in for the native code of a phone, all of which the app reaches through global names.
import { clearAllTimers } from './hermes';
import './expoModules';
import './reactNativeModules';
import './worklets';
import { abortAllRequests } from './requests';
import { closeAllSockets } from './webSockets';

export { emitDeviceEvent, startApp } from './app';
export { dispatchViewEvent, getRoots, getScreenLayout, type Node, scrollHalfPage } from './fabricUIManager';
export { runDelayedCallbacks } from './hermes';
export { getNavigation } from './navigation';
export { sentCookies } from './webSockets';

/** A phone ends all that an app has begun together with the app. */
export function endApp(): void {
  clearAllTimers();
  closeAllSockets();
  abortAllRequests();
}
