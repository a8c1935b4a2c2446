import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { buildConfig } from './configuration';

const KEY = 'multiEnvironmentSearch';

/** Whether events are searched in all deployments, or only in the app's own. */
export async function getIsMultiEnvironmentSearch(): Promise<boolean> {
  const stored = await keyValueStorage.getItem(KEY);
  return stored === null ? Boolean(buildConfig.IS_MULTI_ENVIRONMENT_SEARCH) : stored === 'true';
}

/** Overrides the build's setting, from the developer tools. */
export const setIsMultiEnvironmentSearch = (isOn: boolean): Promise<void> =>
  keyValueStorage.setItem(KEY, JSON.stringify(isOn));
