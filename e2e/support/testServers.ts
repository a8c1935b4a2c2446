import { resolve } from 'node:path';

// Another run at the same time needs a port of its own.
export const APP_FOLDER = resolve(process.env.E2E_APP_FOLDER ?? 'dist/web');
export const APP_PORT = Number(process.env.E2E_APP_PORT ?? 4291);
export const APP_URL = `http://localhost:${APP_PORT}`;
/** The sandbox that the export was made for. The browser of each test file leads to the file's own instead. */
export const EXPORTED_SANDBOX_HOST = `localhost:${process.env.E2E_SANDBOX_PORT ?? 4290}`;
