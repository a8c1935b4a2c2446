// Replaces a phone's native code, which the app reaches only through global variables.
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

/** Stops the app's timers, sockets and requests. On a phone, they end with the app's process. */
export function endApp(): void {
  clearAllTimers();
  closeAllSockets();
  abortAllRequests();
}
