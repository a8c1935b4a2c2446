// Patch for stream-chat 9. The client requests the app's settings once, to check which files may be uploaded. If that
// request fails, all later uploads fail, too. Remove when the client requests the settings again after a failure.
import type { StreamChat } from 'stream-chat';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { removeQueryStrings } from '../removeQueryStrings';

const logger = new Logger('useChatService');

/** Replaces settings that could not be loaded by empty ones, which allow all files. */
export function allowFilesAfterFailure(client: StreamChat): void {
  const getAppSettings = client.getAppSettings.bind(client);
  client.getAppSettings = () => {
    client.appSettingsPromise = getAppSettings().catch((error) => {
      logger.warn(`Could not load the settings of the chat: ${removeQueryStrings(toError(error).message)}`);
      return { duration: '' };
    });
    return client.appSettingsPromise;
  };
}
