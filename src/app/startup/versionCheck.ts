import { track } from '@/account/analytics';
import { getAppUpdateInfo, saveAppUpdateInfo } from '@/database/system/appUpdateQueries';
import { systemDatabase } from '@/database/systemDatabase';
import { fetchRequest } from '@/graphql/resolverFramework/fetchRequest';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { getAppId, getBundleId, getIsDefaultApp } from '@/services/appIdentity';
import { RequestBuilder } from '@/services/http';
import { Logger } from '@/services/logging/logger';
import { fetchNetworkState } from '@/services/network';
import { buildConfig, getSystemConfig } from '@/services/settings/configuration';

type UpdateType = 'AVAILABLE' | 'SUGGEST_UPDATE' | 'REQUIRE_UPDATE';

export interface UpdateInformation {
  /** With an unknown value, the app starts as usual. */
  updateType: UpdateType | (string & {});
  storeUrl?: string | null;
}

const PLATFORM = operatingSystem === 'ios' ? 'iOS' : 'Android';

/** After this time, the startup continues with the last stored response of the service. */
const REQUEST_TIMEOUT_MS = 4000;

const logger = new Logger('requestUpdateType');

const thisVersion = async () => ({
  bundleId: await getBundleId(),
  platform: PLATFORM,
  version: buildConfig.VERSION ?? '',
});

/** Requests whether this version of the app needs an update. Resolves to undefined if the request fails. */
async function checkAppStatus(appId: string | undefined): Promise<UpdateInformation | undefined> {
  const { tarnelService, environment } = getSystemConfig();
  const { bundleId, version } = await thisVersion();
  const request = new RequestBuilder({ signal: AbortSignal.timeout(REQUEST_TIMEOUT_MS) })
    .get()
    .url(`${tarnelService.url}/apps/${encodeURIComponent(bundleId)}/versions/verify`)
    .query('platform', PLATFORM)
    .query('version', version)
    .query('zoziraVersion', buildConfig.ZOZIRA_VERSION)
    .query('environment', environment)
    .query('appId', appId)
    .build();
  try {
    const { status, storeUrl } = await (await fetchRequest(request)).json();
    return { updateType: status, storeUrl };
  } catch (error) {
    logger.error('checkAppStatus: Error checking app status', error);
    return undefined;
  }
}

/**
 * Returns whether this version of the app needs an update. If the service can't be reached, its last response is used.
 */
export async function checkUpgradeRequired(): Promise<UpdateInformation> {
  const { isInternetReachable } = await fetchNetworkState();
  const isDefaultApp = await getIsDefaultApp();
  const version = await thisVersion();

  const fetched = isInternetReachable === false ? undefined : await checkAppStatus(await getAppId());
  if (!fetched && isInternetReachable !== false) {
    logger.error('checkUpgradeRequired: Error fetching updateType');
  }
  const isFinal = isInternetReachable && fetched && fetched.updateType !== 'SUGGEST_UPDATE';
  const cached = isFinal ? undefined : await getAppUpdateInfo(systemDatabase, version);

  const updateType = fetched?.updateType ?? cached?.updateType;
  const storeUrl = fetched?.storeUrl || cached?.storeUrl || (isDefaultApp ? getStorePage() : undefined);
  const wasDismissed = updateType === 'SUGGEST_UPDATE' && cached?.dismissed === true;
  track({
    id: 'app_opened',
    supportedAppType: updateType ?? null,
    updateFromCacheOrServer: fetched ? 'server' : cached ? 'cache' : null,
    wasUpdateDismissed: wasDismissed,
  });

  if (!updateType || wasDismissed) return { updateType: 'AVAILABLE', storeUrl };
  if (fetched)
    await saveAppUpdateInfo(systemDatabase, { ...version, updateType, storeUrl: fetched.storeUrl });
  return { updateType, storeUrl };
}

/**
 * Stores that the user has dismissed the suggested update, which then isn't shown again for this version of the app.
 */
export async function dismissSuggestedUpdate(): Promise<void> {
  const version = await thisVersion();
  await saveAppUpdateInfo(systemDatabase, { ...version, updateType: 'SUGGEST_UPDATE', dismissed: true });
}

function getStorePage(): string | undefined {
  const { ios, android } = getSystemConfig().appStoreLinks;
  return operatingSystem === 'ios' ? ios : android;
}
