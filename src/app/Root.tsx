import { useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { type LaunchOptions, readLaunchOptions } from '@/platform/launchOptions';
import { SystemDatabaseGate } from './startup/SystemDatabaseGate';

/** Shells call the production environment by its old name. */
function getLaunchOptions(fromShell: LaunchOptions): LaunchOptions {
  const options = readLaunchOptions(fromShell);
  return options.configEnvironment === 'P2' ? { ...options, configEnvironment: 'production' } : options;
}

export function Root(fromShell: LaunchOptions) {
  const [launchOptions] = useState(() => getLaunchOptions(fromShell));
  return (
    <SafeAreaProvider>
      <SystemDatabaseGate launchOptions={launchOptions} />
    </SafeAreaProvider>
  );
}
