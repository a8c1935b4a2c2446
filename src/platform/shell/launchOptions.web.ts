import { buildSettings } from './buildSettings';
import type { LaunchOptions } from './launchOptions';

/** A browser has no shell: builds that use the sandbox read the options from the address instead. */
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
