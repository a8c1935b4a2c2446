import { existsSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import { join } from 'node:path';
import sirv from 'sirv';
import { APP_FOLDER, APP_PORT, EXPORTED_SANDBOX } from './addresses';

export type AppServer = { appServer?: Server };

export default async function globalSetup(): Promise<void> {
  if (!existsSync(join(APP_FOLDER, 'index.html'))) {
    const way = `EXPO_PUBLIC_SANDBOX_URL=http://${EXPORTED_SANDBOX} npm run export`;
    throw new Error(`There is no exported app in ${APP_FOLDER}: run "${way}" first.`);
  }
  const appServer = createServer(sirv(APP_FOLDER, { single: true, dev: true }));
  await new Promise<void>((resolve, reject) => {
    appServer.once('error', reject);
    appServer.listen(APP_PORT, 'localhost', resolve);
  });
  Object.assign(globalThis, { appServer } satisfies AppServer);
}
