import { buildSettings } from './buildSettings';
import type { LaunchOptions } from './launchOptions';

/**
 * Returns the options from the URL's query, because browsers have no native app that would pass them. Production builds
 * without a sandbox ignore the query.
 */
export function readLaunchOptions(fromShell: LaunchOptions): LaunchOptions {
  if (process.env.NODE_ENV === 'production' && !buildSettings.SANDBOX_URL) return fromShell;
  const query = new URLSearchParams(window.location.search);
  const text = (name: keyof LaunchOptions) => query.get(name) ?? undefined;
  const flag = (name: keyof LaunchOptions) => (query.has(name) ? query.get(name) === 'true' : undefined);
  return {
    configEnvironment: text('configEnvironment'),
    isAppium: flag('isAppium'),
    isAppetize: flag('isAppetize'),
    enableDatadog: flag('enableDatadog'),
    eventPreviewParamsStr: text('eventPreviewParamsStr'),
  };
}
