import { Linking } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('openSystemSettings');

/** Leads to where people change what the app may use. A browser has no such place. */
export const openSystemSettings =
  operatingSystem === 'web'
    ? undefined
    : () => void Linking.openSettings().catch((error) => logger.error('Could not open the settings', error));
