import { resolve } from 'node:path';

// Simultaneous runs need different ports, which these environment variables set.
export const APP_FOLDER = resolve(process.env.E2E_APP_FOLDER ?? 'dist/web');
export const APP_PORT = Number(process.env.E2E_APP_PORT ?? 4291);
export const APP_URL = `http://localhost:${APP_PORT}`;
/**
 * Host of the sandbox that the app was exported for. The browser of each test file redirects requests to the file's
 * own sandbox.
 */
export const EXPORTED_SANDBOX_HOST = `localhost:${process.env.E2E_SANDBOX_PORT ?? 4290}`;
