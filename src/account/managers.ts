import { NetworkManager } from '@/services/network';
import type { EnvironmentConfig } from '@/services/settings/configuration';
import { AuthManager } from './authManager';

export interface Manager {
  start(config: EnvironmentConfig): Promise<void>;
  stop(): Promise<void>;
}

/**
 * Starts the managers one after another. The deep link manager is an argument, since it belongs to the navigation layer
 * above.
 */
export async function startupManagers(config: EnvironmentConfig, deepLinkManager: Manager): Promise<void> {
  const managers: Manager[] = [NetworkManager.getInstance(), AuthManager.getInstance(), deepLinkManager];
  for (const manager of managers) await manager.start(config);
}
