// Starts the sandbox and the app in the browser.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { connect } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { ensurePackages, environment, root } from './setup.mjs';

const SANDBOX_PORT = process.env.SANDBOX_PORT ?? '4100';
const APP_PORT = process.env.APP_PORT ?? '8081';
const sandbox = `http://localhost:${SANDBOX_PORT}`;
const app = `http://localhost:${APP_PORT}`;

/** Whether any server uses the port, even one without HTTP. */
async function isTaken(port) {
  const connection = connect(port, 'localhost');
  const connected = await once(connection, 'connect').catch(() => undefined);
  connection.destroy();
  return Boolean(connected);
}

let isBlocked = false;
for (const [setting, port] of Object.entries({ SANDBOX_PORT, APP_PORT })) {
  if (!(await isTaken(port))) continue;
  console.error(`Port ${port} is taken. Choose another one with ${setting}=... npm start`);
  isBlocked = true;
}
if (isBlocked) process.exit(1);

ensurePackages();

/** Starts a script without `npx`: stopping `npx` would leave the script running. */
const start = (args, env) =>
  spawn(process.execPath, args, {
    cwd: root,
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...environment, ...env },
  });

const children = [
  start(['--import', 'tsx', 'sandbox/server.ts'], { SANDBOX_PORT }),
  start(['node_modules/expo/bin/cli', 'start', '--web', '--port', APP_PORT], {
    BROWSER: 'none',
    // The QR code would open Expo Go, which lacks most of the app's native code.
    EXPO_NO_QR_CODE: '1',
    EXPO_PUBLIC_SANDBOX_URL: sandbox,
  }),
];

let isRunning = true;
const stopAll = () => {
  isRunning = false;
  for (const child of children) child.kill();
};
for (const child of children) {
  child.on('exit', (code) => {
    stopAll();
    process.exitCode ||= code ?? 0;
  });
}
process.on('SIGINT', stopAll);
process.on('SIGTERM', stopAll);

const request = (url) => fetch(url).catch(() => undefined);

/**
 * Loads the app's bundle once, so that Metro creates it now. Otherwise, the browser would show an empty page
 * meanwhile.
 */
async function bundleApp() {
  const page = await (await fetch(app)).text();
  const [, script] = page.match(/<script src="([^"]+)/) ?? [];
  if (script) await (await fetch(new URL(script, app))).arrayBuffer();
}

while (isRunning && !((await request(sandbox))?.ok && (await request(app))?.ok)) await wait(250);
if (isRunning) {
  console.log('Bundling the app, which takes a minute the first time ...');
  await bundleApp().catch((error) => isRunning && console.error(`The app was not bundled: ${error.message}`));
}
if (isRunning) {
  console.log(`
  The app:      ${app}   (use the browser's phone view, 390 x 844)
  The sandbox:  ${sandbox}   (events, access codes, login codes)

  In the app, search for "Fernlight", press the card's download button, and then its arrow.
`);
}
