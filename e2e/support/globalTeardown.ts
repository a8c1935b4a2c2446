/*
 * Stops the setup's server, dropping connections that could keep `close` waiting.
 */
import type { AppServer } from './globalSetup';

export default async function globalTeardown(): Promise<void> {
  const { appServer } = globalThis as AppServer;
  appServer?.closeAllConnections();
  appServer?.close();
}
