import type { StreamChat } from 'stream-chat';
import { getServerTime } from '@/services/serverTime';

/**
 * Until the service has dated a message, the client takes the phone's time for it: where that is slow, what is being
 * sent, or has failed, stands out of sight above what others have just written.
 */
export function setServerTimestamps(client: StreamChat): void {
  client.setMessageComposerSetupFunction(({ composer }) => {
    composer.compositionMiddlewareExecutor.insert({
      middleware: [
        {
          id: 'service-time',
          handlers: {
            compose: ({ state, next, forward }) =>
              composer.editedMessage
                ? forward()
                : next({
                    ...state,
                    localMessage: { ...state.localMessage, created_at: new Date(getServerTime()) },
                  }),
          },
        },
      ],
      position: { before: 'stream-io/message-composer-middleware/data-cleanup' },
      unique: true,
    });
  });
}
