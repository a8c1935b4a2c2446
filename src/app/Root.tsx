/*
 * Turns the props from the native shell into launch options and passes them to the database gate,
 * which is mounted inside an error boundary. A render error that reaches this boundary shows
 * `StartupFailure`, whose retry mounts the gate anew.
 */
import { useState } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { type LaunchOptions, readLaunchOptions } from '@/platform/shell/launchOptions';
import { toError } from '@/services/errors';
import { logRenderError } from './shell/ScreenBoundary';
import { StartupFailure } from './startup/StartupFailure';
import { SystemDatabaseGate } from './startup/SystemDatabaseGate';

/** Translates "P2", the old name of the production environment, which the native shells still pass. */
function getLaunchOptions(fromShell: LaunchOptions): LaunchOptions {
  const options = readLaunchOptions(fromShell);
  return options.configEnvironment === 'P2' ? { ...options, configEnvironment: 'production' } : options;
}

export function Root(fromShell: LaunchOptions) {
  // Computed on the first render and kept above the boundary, so a retry gets the same options
  // even if the shell's props have changed.
  const [launchOptions] = useState(() => getLaunchOptions(fromShell));
  return (
    <SafeAreaProvider>
      <ErrorBoundary
        fallbackRender={({ error, resetErrorBoundary }) => (
          <StartupFailure error={toError(error)} onRetry={() => resetErrorBoundary()} />
        )}
        onError={logRenderError}
      >
        <SystemDatabaseGate launchOptions={launchOptions} />
      </ErrorBoundary>
    </SafeAreaProvider>
  );
}
