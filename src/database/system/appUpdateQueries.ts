import type { StoredDocument } from '@/platform/documentDatabase/types';
import { Logger } from '@/services/logging/logger';
import { allOf, equals } from '../conditions';
import { selectDocuments } from '../queryBuilder';
import type { SystemDatabase } from '../systemDatabase';

const logger = new Logger('AppUpdateQueries');

interface AppVersion {
  bundleId: string;
  platform: string;
  version: string;
}

/** The platform's latest response about updates for a version of the app, and whether the user has dismissed it. */
export interface AppUpdateInfo extends AppVersion {
  updateType: string;
  storeUrl?: string | null;
  dismissed?: boolean;
}

export async function getAppUpdateInfo(
  database: SystemDatabase,
  { bundleId, platform, version }: AppVersion,
): Promise<(StoredDocument & AppUpdateInfo) | undefined> {
  if (!bundleId || !platform || !version) {
    logger.error('getAppUpdateType: bundleID, platform, and version are required to retrieve update type');
    throw new Error('bundleID, platform, and version are required to retrieve update type');
  }
  const isVersion = allOf(
    equals('type', 'UpdateType'),
    equals('bundleId', bundleId),
    equals('platform', platform),
    equals('version', version),
  );
  try {
    const query = selectDocuments(isVersion).build();
    const [info] = await database.query<StoredDocument & AppUpdateInfo>(query);
    return info;
  } catch (failure) {
    const details = { bundleId, platform, version };
    logger.error('getAppUpdateType: Error querying app update type for', details, failure);
    return undefined;
  }
}

/** Saves the platform's response about updates. Only logs a failure, since the app also works without it. */
export async function saveAppUpdateInfo(
  database: SystemDatabase,
  { bundleId, platform, version, updateType, storeUrl, dismissed = false }: AppUpdateInfo,
): Promise<void> {
  if (!bundleId || !platform || !version || !updateType) {
    logger.error(
      'saveAppUpdateType: bundleID, platform, version, and updateType are required to save update type',
    );
    throw new Error('bundleID, platform, version, and updateType are required to save update type');
  }
  const info = { bundleId, platform, version, updateType, dismissed, storeUrl };
  try {
    await database.saveAppDocument('UpdateType', `${bundleId}::${platform}::${version}`, info);
  } catch (failure) {
    logger.error('saveAppUpdateType: Error saving app update type for', info, failure);
  }
}
