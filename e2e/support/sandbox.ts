import { type Sandbox, startSandbox } from '../../sandbox/server';
import { controlSandbox } from './sandboxControl';

let running: Sandbox | undefined;

/** The platform of one test file. */
export const sandbox = {
  /** Resolves to its host and port. */
  start: async (): Promise<string> => {
    running = await startSandbox();
    return new URL(running.url).host;
  },
  stop: async () => running?.stop(),
  ...controlSandbox(() => running?.url),
};
