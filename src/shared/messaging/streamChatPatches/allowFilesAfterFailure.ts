import type { StreamChat } from 'stream-chat';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { removeQueryStrings } from '../removeQueryStrings';

const logger = new Logger('useChatService');

/** The client asks once which files it may send, and would take none after a failure. */
export function allowFilesAfterFailure(client: StreamChat): void {
  const getAppSettings = client.getAppSettings.bind(client);
  client.getAppSettings = () => {
    client.appSettingsPromise = getAppSettings().catch((error) => {
      logger.warn(`Could not ask the chat for its settings: ${removeQueryStrings(toError(error).message)}`);
      return { duration: '' };
    });
    return client.appSettingsPromise;
  };
}
