import { once } from 'node:events';
import { existsSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import { join } from 'node:path';
import sirv from 'sirv';
import { APP_FOLDER, APP_PORT, EXPORTED_SANDBOX_HOST } from './addresses';

export type AppServer = { appServer?: Server };

/** Exits instead of throwing an error, since Jest would add a stack trace to it. */
function exitWithError(reason: string): never {
  console.error(reason);
  process.exit(1);
}

export default async function globalSetup(): Promise<void> {
  if (!existsSync(join(APP_FOLDER, 'index.html'))) {
    const command = `EXPO_PUBLIC_SANDBOX_URL=http://${EXPORTED_SANDBOX_HOST} npm run export`;
    exitWithError(`There is no exported app in ${APP_FOLDER}: run "${command}" first.`);
  }
  const appServer = createServer(sirv(APP_FOLDER, { single: true, dev: true }));
  appServer.listen(APP_PORT, 'localhost');
  await once(appServer, 'listening').catch(({ message }: Error) =>
    exitWithError(`The app can't be served: ${message}. Choose another port with E2E_APP_PORT=...`),
  );
  Object.assign(globalThis, { appServer } satisfies AppServer);
}
