// Patch for stream-chat 9. Until the service has stored a message, the client dates it with the phone's clock. If that
// clock is slow, unsent messages are sorted above the newest messages of others, out of sight. Remove when the client
// uses the service's time.
import type { StreamChat } from 'stream-chat';
import { getServerTime } from '@/services/serverTime';

/** Dates new messages with the service's time. */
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
