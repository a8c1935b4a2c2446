import { getConfig } from '@/services/settings/configuration';

export function getAssetUrl(environment: string, ...path: string[]): string {
  const { url } = getConfig(environment).tarnelService;
  return `${url}/assets/${path.map(encodeURIComponent).join('/')}?environment=${encodeURIComponent(environment)}`;
}
