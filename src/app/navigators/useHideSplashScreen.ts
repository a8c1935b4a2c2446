import { useLayoutEffect } from 'react';
import { hideSplashScreen } from '@/platform/shell/splashScreen';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { Logger } from '@/services/logging/logger';

const MIN_SPLASH_MS = 200;
/** Limits the wait for a branded app's list of events, since the request for it may hang. */
const MAX_SPLASH_MS = 5_000;

const logger = new Logger('AppNavigationRoot');

/** Hides the splash screen once the first screen is rendered. A branded app also waits for its list of events. */
export function useHideSplashScreen(isDefaultApp: boolean): void {
  // A layout effect subscribes before the effects of the screens below run, one of which broadcasts that the list has
  // arrived.
  useLayoutEffect(() => {
    const awaited = new Set(isDefaultApp ? ['delay'] : ['delay', 'list']);
    const arrive = (what: string) => () => {
      if (!awaited.delete(what) || awaited.size > 0) return;
      hideSplashScreen().catch((error) => logger.warn('Could not hide the splash screen', error));
    };
    const timers = [setTimeout(arrive('delay'), MIN_SPLASH_MS), setTimeout(arrive('list'), MAX_SPLASH_MS)];
    const unsubscribe = broadcaster.subscribe(broadcastEvents.RECEIVED_BRANDED_EVENTS_LIST, arrive('list'));
    return () => {
      timers.forEach(clearTimeout);
      unsubscribe?.();
    };
  }, [isDefaultApp]);
}
