import describeApp from '../app.config.js';
import type { BuildSettings } from '../src/platform/shell/buildSettings';
import { findMissingSettings } from '../src/services/settings/serviceUrls';

/** Without these settings the app starts, but links in mails neither log users in nor open events. */
const LINK_SETTINGS = ['BRANCH_KEY', 'BRANCH_DOMAINS'] as const;

/** Aborts the build of a release if its environment lacks settings that the app needs to reach the platform. */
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
