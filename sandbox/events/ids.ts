import { createHash } from 'node:crypto';

/**
 * Returns an id that is always the same for the same names, so that links to demo events still work after a restart.
 */
export function createStableGuid(...names: string[]): string {
  const hex = createHash('sha256').update(names.join('/')).digest('hex');
  return [
    hex.slice(0, 8),
    hex.slice(8, 12),
    `4${hex.slice(13, 16)}`,
    `a${hex.slice(17, 20)}`,
    hex.slice(20, 32),
  ].join('-');
}

/** The app id of the default app, which belongs to no single organiser. */
export const DEFAULT_APP_ID = '00000000-0000-0000-0000-000000000000';
