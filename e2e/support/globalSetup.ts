import { existsSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import { join } from 'node:path';
import sirv from 'sirv';
import { startSandbox } from '../../sandbox/server';
import { APP_PORT, SANDBOX_PORT } from './addresses';

export interface E2eServers {
  stop(): Promise<void>;
}

const EXPORTED_APP = join(__dirname, '../../dist/web');

const listen = (server: Server, port: number) =>
  new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, 'localhost', resolve);
  });

export default async function globalSetup(): Promise<void> {
  if (!existsSync(join(EXPORTED_APP, 'index.html'))) {
    throw new Error('There is no exported app in dist/web: run "npm run export" first.');
  }
  const sandbox = await startSandbox({ port: SANDBOX_PORT });
  const app = createServer(sirv(EXPORTED_APP, { single: true, dev: true }));
  await listen(app, APP_PORT);

  const servers: E2eServers = {
    async stop() {
      app.closeAllConnections();
      app.close();
      await sandbox.stop();
    },
  };
  Object.assign(globalThis, { e2eServers: servers });
}
