// Starts the sandbox and the app in the browser.
import { spawn } from 'node:child_process';
import { setTimeout as wait } from 'node:timers/promises';
import { ensurePackages, quietExpo, root } from './setup.mjs';

const SANDBOX_PORT = process.env.SANDBOX_PORT ?? '4100';
const APP_PORT = process.env.APP_PORT ?? '8081';

ensurePackages();

const start = (command, args, env) =>
  spawn(command, args, {
    cwd: root,
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, ...quietExpo, ...env },
  });

const children = [
  start('npx', ['tsx', 'sandbox/server.ts'], { SANDBOX_PORT }),
  start('npx', ['expo', 'start', '--web', '--port', APP_PORT], {
    BROWSER: 'none',
    EXPO_PUBLIC_SANDBOX_URL: `http://localhost:${SANDBOX_PORT}`,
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

const answers = (port) =>
  fetch(`http://localhost:${port}`).then(
    ({ ok }) => ok,
    () => false,
  );

while (isRunning && !((await answers(SANDBOX_PORT)) && (await answers(APP_PORT)))) await wait(250);
if (isRunning) {
  console.log(`
  The app:      http://localhost:${APP_PORT}   (use the browser's phone view, 390 x 844)
  The sandbox:  http://localhost:${SANDBOX_PORT}   (events, access codes, login codes)

  In the app, search for "Fernlight", press the card's download button, and then its arrow.
`);
}
