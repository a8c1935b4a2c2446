import type { BuildSettings } from './buildSettings';

/** Port for a sandbox that the app's own configuration should reach. Each test process has its own port. */
export const sandboxPort = 10_000 + (process.pid % 20_000);

export const buildSettings: BuildSettings = {
  DEFAULT_VRASK_ENVIRONMENT: 'pr50',
  VERSION: '1.0.0',
  ZOZIRA_VERSION: '1.0',
  DISPLAY_NAME: 'Zizazi Vizeri',
  MOBILE_CENTER_APP_ID: '00000000-0000-0000-0000-000000000000',
  IS_DEFAULT_APP: 'true',
  SANDBOX_URL: `http://localhost:${sandboxPort}`,
};
