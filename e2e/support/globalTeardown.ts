import type { E2eServers } from './globalSetup';

export default async function globalTeardown(): Promise<void> {
  await (globalThis as { e2eServers?: E2eServers }).e2eServers?.stop();
}
