import { useCallback, useEffect, useState } from 'react';
import { LogBox } from 'react-native';
import type { LaunchOptions } from '@/platform/shell/launchOptions';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import type { EnvironmentConfig } from '@/services/settings/configuration';
import { Loading } from '../shell/Loading';
import { ModalShell } from '../shell/ModalShell';
import { UpdateModal } from '../shell/UpdateModal';
import { AppProviders } from './AppProviders';
import { chooseConfiguration } from './chooseConfiguration';
import { runCommands } from './commandRunner';
import { StartupFailure } from './StartupFailure';
import { getConfigInitCommands } from './startupCommands';
import { dismissSuggestedUpdate, type UpdateInformation } from './versionCheck';

type Startup =
  | { is: 'loading' }
  | { is: 'outdated'; config: EnvironmentConfig; update: UpdateInformation }
  | { is: 'ready'; config: EnvironmentConfig }
  | { is: 'failed'; error: Error };

const logger = new Logger('MainApp');

async function startUp(launchOptions: LaunchOptions): Promise<Startup> {
  const config = await chooseConfiguration(launchOptions);
  // In development builds, warnings would cover the buttons that the tests press.
  if (config.testAutomationEnabled) LogBox.ignoreAllLogs();
  let progress = '';
  let update: UpdateInformation = { updateType: 'AVAILABLE' };
  const commands = getConfigInitCommands(config, (information) => {
    update = information;
  });
  await runCommands(commands, (text) => {
    progress = text;
  });
  logger.info(`Started: ${progress}`);
  const isOutdated = update.updateType === 'SUGGEST_UPDATE' || update.updateType === 'REQUIRE_UPDATE';
  return isOutdated ? { is: 'outdated', config, update } : { is: 'ready', config };
}

/** Chooses the environment, runs the start-up commands, then builds the provider tree of every screen. */
export function MainApp({ launchOptions }: { launchOptions: LaunchOptions }) {
  const [startup, setStartup] = useState<Startup>({ is: 'loading' });

  const start = useCallback(() => {
    setStartup({ is: 'loading' });
    startUp(launchOptions).then(setStartup, (error: unknown) =>
      setStartup({ is: 'failed', error: toError(error) }),
    );
  }, [launchOptions]);
  useEffect(start, [start]);

  const isReady = startup.is === 'ready';
  useEffect(() => {
    if (isReady) broadcaster.send(broadcastEvents.APP_INITIALIZED);
  }, [isReady]);

  switch (startup.is) {
    case 'loading':
      return <Loading />;
    case 'failed':
      return <StartupFailure error={startup.error} onRetry={start} />;
    case 'ready':
      return <AppProviders config={startup.config} />;
    case 'outdated': {
      // Stores the dismissal before the app opens: users who then close it immediately must not be asked again.
      const goOn = () =>
        dismissSuggestedUpdate()
          .catch((error) => logger.error('Could not store the dismissal', error))
          .then(() => setStartup({ is: 'ready', config: startup.config }));
      return (
        <ModalShell>
          <UpdateModal appUpdateInfo={startup.update} dismiss={goOn} />
        </ModalShell>
      );
    }
  }
}
