// Fails when an export for release could not reach the platform. Run it before the export:
// npx tsx scripts/checkReleaseSettings.ts
import { load } from '@expo/env';
import describeApp from '../app.config.js';
import type { BuildSettings } from '../src/platform/shell/buildSettings';
import { findMissingSettings } from '../src/services/settings/serviceAddresses';

Object.assign(process.env, { NODE_ENV: 'production' });
load(process.cwd(), { silent: true });

/** The app starts without them, but no mailed link logs anybody in or opens an event. */
const LINK_SETTINGS = ['BRANCH_KEY', 'BRANCH_DOMAINS'] as const;

const settings: BuildSettings = describeApp({ config: {} }).extra.buildSettings;
const missing = [
  ...findMissingSettings(settings),
  ...(settings.SANDBOX_URL ? [] : LINK_SETTINGS.filter((setting) => !settings[setting])),
];
if (missing.length > 0) {
  const list = missing.map((setting) => `  EXPO_PUBLIC_${setting}`).join('\n');
  console.error(
    `A release needs these settings, from the environment or an .env file:\n${list}\n` +
      'Or name one sandbox for all services: EXPO_PUBLIC_SANDBOX_URL',
  );
  process.exitCode = 1;
}
