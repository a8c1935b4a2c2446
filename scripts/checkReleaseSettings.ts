import describeApp from '../app.config.js';
import type { BuildSettings } from '../src/platform/shell/buildSettings';
import { findMissingSettings } from '../src/services/settings/serviceUrls';

/** The app starts without them, but no mailed link logs anybody in or opens an event. */
const LINK_SETTINGS = ['BRANCH_KEY', 'BRANCH_DOMAINS'] as const;

/** Ends the making of a release that, with the present environment, could not reach the platform. */
export function checkReleaseSettings(): void {
  const settings: BuildSettings = describeApp({ config: {} }).extra.buildSettings;
  const missing = [
    ...findMissingSettings(settings),
    ...(settings.SANDBOX_URL ? [] : LINK_SETTINGS.filter((setting) => !settings[setting])),
  ];
  if (missing.length === 0) return;
  const list = missing.map((setting) => `  EXPO_PUBLIC_${setting}`).join('\n');
  console.error(
    `A release needs these settings, in the file .env.local:\n${list}\n` +
      'Or name one sandbox for all services: EXPO_PUBLIC_SANDBOX_URL',
  );
  process.exit(1);
}
