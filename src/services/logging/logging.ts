import { operatingSystem } from '@/platform/device/operatingSystem';
import { appInfo, getAppId, getDeviceInfo } from '../appIdentity';
import { setNativeLogLevel } from '../nativeFunctions';
import { getSystemConfig, isAppInLivePreview } from '../settings/configuration';
import {
  compositeLogClient,
  consoleLogClient,
  type DebugLevel,
  DebugLevels,
  setLogClient,
  setLogLevel,
} from './logger';
import { createRemoteLogClient } from './remoteLogClient';

export interface LoggingOptions {
  logLevel?: DebugLevel;
  logToServer?: boolean;
  logServiceUrl: string;
  pageId?: string;
}

let currentLevel: DebugLevel = DebugLevels.INFO;
let isRemote = false;
let remoteContext: Record<string, unknown> = {};

/** Logs everything to the console, until the app knows its environment and calls `initializeLogging`. */
export function initializeDefaultLogging(): void {
  setLogLevel(DebugLevels.DEBUG);
  setLogClient(consoleLogClient);
}

export async function initializeLogging({
  logLevel = currentLevel,
  logToServer = false,
  logServiceUrl,
  pageId,
}: LoggingOptions): Promise<void> {
  setDebugLevel(logLevel);
  remoteContext = { zozira_app_id: await getAppId(), pageId, ...getContext() };
  isRemote = logToServer;
  if (!isRemote) {
    setLogClient(consoleLogClient);
    return;
  }
  const remoteClient = createRemoteLogClient({
    url: logServiceUrl,
    getContext: () => remoteContext,
    maxMessagesPerInterval: 200,
    maxWaitMs: 5000,
  });
  setLogClient(compositeLogClient(consoleLogClient, remoteClient));
}

export function setDebugLevel(level: DebugLevel): void {
  currentLevel = level;
  setLogLevel(level);
  if (operatingSystem === 'ios') setNativeLogLevel(level);
}

export const getDebugLevel = (): DebugLevel => currentLevel;

/** Returns log fields that describe the app, the phone and how the app was launched. */
export function getContext(): Record<string, unknown> {
  const { testAutomationEnabled, isAppetize } = getSystemConfig();
  return {
    ...(testAutomationEnabled ? getDeviceInfo() : appInfo),
    ...(isAppInLivePreview() && { isLivePreview: true }),
    ...(testAutomationEnabled && { testAutomationEnabled }),
    ...(isAppetize && { isAppetize }),
  };
}

/** Adds fields, such as the open event's id, to all later remote log entries. */
export function appendToLogContext(fields: Record<string, unknown>): void {
  if (isRemote) remoteContext = { ...remoteContext, ...fields };
}

export function removeFromLogContext(...names: string[]): void {
  remoteContext = Object.fromEntries(Object.entries(remoteContext).filter(([name]) => !names.includes(name)));
}
