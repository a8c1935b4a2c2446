import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';

export interface StartupCommand {
  name: string;
  run: () => unknown;
}

const logger = new Logger('MainApp');

/**
 * Runs the commands strictly one after another and reports the whole progress text after each:
 * a line a command, its "?" replaced by the milliseconds since the run began. The first failure ends the run.
 */
export async function runCommands(
  commands: StartupCommand[],
  onProgress: (text: string) => void,
): Promise<void> {
  const begin = Date.now();
  let progress = '';
  for (const { name } of commands) {
    progress += `\n${name} (?ms)`;
    onProgress(progress);
  }

  for (const { name, run } of commands) {
    try {
      await run();
    } catch (error) {
      logger.error(`"${name}" - error ${toError(error).message}`);
      throw error;
    }
    progress = progress.replace('?', String(Date.now() - begin));
    onProgress(progress);
  }
}
