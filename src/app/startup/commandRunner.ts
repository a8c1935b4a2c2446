import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';

export interface StartupCommand {
  name: string;
  run: () => unknown;
}

const logger = new Logger('MainApp');

/**
 * Runs the commands one after another, until one fails. `onProgress` gets a text with one line for each command. The
 * "?" in a line is replaced by the milliseconds since the start of the run when the command is complete.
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
