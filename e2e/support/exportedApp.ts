import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { APP_FOLDER, EXPORTED_SANDBOX_HOST } from './addresses';

export const EXPORT_COMMAND = `EXPO_PUBLIC_SANDBOX_URL=http://${EXPORTED_SANDBOX_HOST} npm run export`;

/** Whether there is an exported app that uses the sandbox. One that was exported for a release uses the real services. */
export function isExportedForSandbox(): boolean {
  const folder = join(APP_FOLDER, '_expo/static/js/web');
  const carriesSandbox = (file: string) => readFileSync(join(folder, file)).includes(EXPORTED_SANDBOX_HOST);
  return existsSync(folder) && readdirSync(folder).some(carriesSandbox);
}
