import type { EnvironmentConfig } from '@/services/configuration';
import { NetworkManager } from '@/services/network';
import { AuthManager } from './authManager';

export interface Manager {
  start(config: EnvironmentConfig): Promise<void>;
  stop(): Promise<void>;
}

const inOrder = (deepLinkManager: Manager): Manager[] => [
  NetworkManager.getInstance(),
  AuthManager.getInstance(),
  deepLinkManager,
];

/** Starts one manager after another. The one for deep links navigates, so it comes from above. */
export async function startupManagers(config: EnvironmentConfig, deepLinkManager: Manager): Promise<void> {
  for (const manager of inOrder(deepLinkManager)) await manager.start(config);
}

export async function stopManagers(deepLinkManager: Manager): Promise<void> {
  for (const manager of inOrder(deepLinkManager)) await manager.stop();
}
