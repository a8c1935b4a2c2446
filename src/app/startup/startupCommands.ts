/*
 * Builds the ordered list of startup steps for one environment, to be run one after another by the
 * command runner. Building the list starts none of the steps; their work begins when `run` is
 * called. A step wrapped in `optional` logs its failure and counts as complete, while a failure in
 * another step ends the run, so that later steps don't start. The result of the update check
 * leaves through a callback, since the runner ignores what the steps return.
 */
import { Analytics, setWebViewOpener } from '@/account/analytics';
import { AuthManager } from '@/account/authManager';
import { startupManagers } from '@/account/managers';
import { disableAutomationSupport, enableAutomationSupport } from '@/components/testIds';
import { removeUserData } from '@/graphql/resolvers/people/removeUserData';
import { initLocalization } from '@/localization/appTranslation';
import { DeepLinkManager } from '@/navigation/deepLinkManager';
import { NavigationActions } from '@/navigation/navigationActions';
import { systemSettings } from '@/platform/storage/systemSettings';
import { addPushNotificationDefaultChannelForAndroid } from '@/services/announcements/pushNotifications';
import { DebugLevels, Logger } from '@/services/logging/logger';
import { initializeLogging } from '@/services/logging/logging';
import { initializeDatadog } from '@/services/reporting/datadog';
import { initializeMetrics } from '@/services/reporting/metrics';
import { buildConfig, type EnvironmentConfig } from '@/services/settings/configuration';
import { applyStoredDate } from '@/services/settings/dateOverride';
import type { StartupCommand } from './commandRunner';
import { checkUpgradeRequired, type UpdateInformation } from './versionCheck';

const VERSION_PREFERENCE = 'version_preference';

/** Sets the version on this app's page in the system's Settings app. */
function setSettingsVersion(): void {
  // With a VERSION of 1.2.0 and a ZOZIRA_VERSION of 5, this gives "1.2.0 (5)".
  const version = `${buildConfig.VERSION} (${buildConfig.ZOZIRA_VERSION})`;
  // Nothing is written where `systemSettings` is missing, or when the stored text is already the
  // current one.
  if (systemSettings && systemSettings.get(VERSION_PREFERENCE) !== version) {
    systemSettings.set(VERSION_PREFERENCE, version);
  }
}

const logger = new Logger('MainApp');

/** Makes a command optional: if it fails, that is logged and the startup continues. */
const optional = ({ name, run }: StartupCommand): StartupCommand => ({
  name,
  // The `await` inside the `try` is what catches rejected promises as well as direct throws. If
  // the promise were returned without it, a rejection would bypass the `catch` and end the
  // startup.
  run: async () => {
    try {
      await run();
    } catch (error) {
      logger.warn(`"${name}" failed, starting without it`, error);
    }
  },
});

export const getConfigInitCommands = (
  config: EnvironmentConfig,
  onUpdateInformation: (information: UpdateInformation) => void,
): StartupCommand[] => [
  {
    name: 'logging',
    run: () =>
      initializeLogging({
        logLevel: DebugLevels.INFO,
        logToServer: true,
        logServiceUrl: `${config.tarnelService.url}/log`,
      }),
  },
  optional({ name: 'analytics (metrics)', run: () => initializeMetrics(config) }),
  {
    name: 'enable test automation',
    run: config.testAutomationEnabled ? enableAutomationSupport : disableAutomationSupport,
  },
  optional({ name: 'date override', run: applyStoredDate }),
  { name: 'localization', run: () => initLocalization() },
  optional({ name: 'analytics', run: () => Analytics.getInstance().initialize(config) }),
  {
    name: 'init managers',
    // The removal function and the web view opener are set first, so that both are in place when
    // the managers start. Returning the result lets the runner wait for it and notice a rejection.
    run: () => {
      AuthManager.getInstance().setUserDataRemoval(removeUserData);
      setWebViewOpener(NavigationActions.openUrlInWebView);
      return startupManagers(config, DeepLinkManager.getInstance());
    },
  },
  optional({
    name: 'fetch update required',
    // If the check rejects, the callback isn't called at all, and the startup goes on without
    // update information.
    run: async () => onUpdateInformation(await checkUpgradeRequired()),
  }),
  { name: 'notification channel', run: () => void addPushNotificationDefaultChannelForAndroid() },
  optional({ name: 'set Settings.bundle version', run: setSettingsVersion }),
  { name: 'Datadog analytics and crashes', run: () => initializeDatadog(config) },
];
