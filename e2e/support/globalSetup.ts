/*
 * Serves the exported web app on localhost during the test run. Without an export for the sandbox,
 * or if the port can't be bound, the run ends with exit code 1. The server stays on `globalThis`,
 * where the teardown picks it up.
 */
import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import sirv from 'sirv';
import { APP_FOLDER, APP_PORT } from './addresses';
import { EXPORT_COMMAND, isExportedForSandbox } from './exportedApp';

export type AppServer = { appServer?: Server };

/** Exits instead of throwing an error, since Jest would add a stack trace to it. */
function exitWithError(reason: string): never {
  console.error(reason);
  process.exit(1);
}

export default async function globalSetup(): Promise<void> {
  if (!isExportedForSandbox())
    exitWithError(`${APP_FOLDER} contains no app for the tests' sandbox: run "${EXPORT_COMMAND}" first.`);
  const appServer = createServer(sirv(APP_FOLDER, { single: true, dev: true }));
  appServer.listen(APP_PORT, 'localhost');
  // `once` rejects if the server emits "error" first, as it does for a port in use.
  await once(appServer, 'listening').catch(({ message }: Error) =>
    exitWithError(`The app can't be served: ${message}. Choose another port with E2E_APP_PORT=...`),
  );
  Object.assign(globalThis, { appServer } satisfies AppServer);
}
