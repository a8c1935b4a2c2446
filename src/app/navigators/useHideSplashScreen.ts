import { useLayoutEffect } from 'react';
import { hideSplashScreen } from '@/platform/shell/splashScreen';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { Logger } from '@/services/logging/logger';

// In milliseconds.
const MIN_SPLASH_MS = 200;
/** The request for a brand's events may hang. */
const MAX_SPLASH_MS = 5_000;

const logger = new Logger('AppNavigationRoot');

/** Takes the splash away once the first screen stands, which in a branded app includes the list of its events. */
export function useHideSplashScreen(isDefaultApp: boolean): void {
  // Before the effects of the screens below, one of which tells of the list.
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
