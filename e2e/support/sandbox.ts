import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { createSandboxClient } from './sandboxClient';

let running: ChildProcess | undefined;
let url: string | undefined;

/**
 * The sandbox of one test file. It runs in its own process: drawing its pictures would block Playwright, and the
 * globals of the phone tests aren't made for a server.
 */
export const sandbox = {
  /** Starts the sandbox, and returns its URL. */
  start: async (): Promise<string> => {
    const child = spawn(process.execPath, ['--import', 'tsx', 'sandbox/server.ts'], {
      env: { ...process.env, SANDBOX_PORT: '0' },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    running = child;
    const [greeting] = await Promise.race([once(child.stdout, 'data'), once(child, 'exit')]);
    url = /http:\S+/.exec(String(greeting))?.[0];
    if (!url) throw new Error('The sandbox did not start');
    return url;
  },
  stop: async (): Promise<void> => {
    if (running?.kill()) await once(running, 'exit');
  },
  ...createSandboxClient(() => url),
};
