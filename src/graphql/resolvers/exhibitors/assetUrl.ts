import { getConfig } from '@/services/settings/configuration';

/** Where the platform serves an uploaded picture. */
export function getAssetUrl(environment: string, ...path: string[]): string {
  const { url } = getConfig(environment).tarnelService;
  return `${url}/assets/${path.map(encodeURIComponent).join('/')}?environment=${encodeURIComponent(environment)}`;
}
