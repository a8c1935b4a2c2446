import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { createSandboxClient } from './sandboxClient';

let running: ChildProcess | undefined;
let url: string | undefined;

/**
 * The platform of one test file. It has a process of its own: it draws pictures, which would hold up whatever drives
 * the browser, and the phone's globals are not made for a server.
 */
export const sandbox = {
  /** Resolves to its address. */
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
