// The exported app carries the sandbox's address, so both stand on fixed ports.
export const SANDBOX_PORT = Number(process.env.E2E_SANDBOX_PORT ?? 4290);
export const APP_PORT = Number(process.env.E2E_APP_PORT ?? 4291);
export const SANDBOX_URL = `http://localhost:${SANDBOX_PORT}`;
export const APP_URL = `http://localhost:${APP_PORT}`;
