import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import type { Channel } from 'stream-chat';
import { Logger } from '@/services/logging/logger';
import { useChatService, useStreamClient } from '@/shared/messaging/StreamClientContext';
import { type AccessVerification, ChannelConnection, type ConnectionState } from './ChannelConnection';

interface Options {
  /** True until the app knows that the user is logged in. */
  loadingAuthorization: boolean;
  isChatModerator: boolean;
  verifyChat: (entity: { entityId: string }) => Promise<AccessVerification | undefined>;
}

const DISCONNECTED: ConnectionState = { status: 'disconnected' };

/**
 * How many open screens watch each channel. Two tabs can show the same discussion, but the service has only one watch
 * for both.
 */
const rooms = new WeakMap<Channel, number>();

const logger = new Logger('useChatChannel');

/** Connects to the chat service, joins the channel, and watches it until the component unmounts. */
export function useChatChannel(entityId: string, channelId: string | null, options: Options) {
  const { client, streamClientError } = useStreamClient({ ...useChatService(), chatEnabled: true });
  const [state, setState] = useState(DISCONNECTED);
  const { loadingAuthorization, isChatModerator } = options;
  const verifyChat = useEffectEvent(() => options.verifyChat({ entityId }));
  const record = useEffectEvent((next: ConnectionState) => {
    // The channel must not be logged: it refers to the client, which has the user's token.
    if (next.status === 'error') {
      logger.error(
        `Error: ${next.error}; State: ${state.status}; Payload: ${JSON.stringify({ entityId, channelId })}`,
      );
    }
    // This may be the first render of stream-chat-expo, whose code then has to run. A transition keeps the app
    // responsive meanwhile.
    startTransition(() => setState(next));
  });

  useEffect(() => {
    if (!client || loadingAuthorization) return;
    const connection = new ChannelConnection({
      client,
      channelId,
      isChatModerator,
      verifyChat: () => verifyChat(),
      onChange: (next) => record(next),
    });
    connection.connect();
    return () => {
      connection.cancel();
      setState(DISCONNECTED);
    };
  }, [client, channelId, loadingAuthorization, isChatModerator]);

  const channel = state.status === 'connected' ? state.channel : undefined;
  useEffect(() => {
    if (!channel) return;
    rooms.set(channel, (rooms.get(channel) ?? 0) + 1);
    channel.watch().catch((error) => logger.warn(`Could not watch a discussion: ${error}`));
    return () => {
      const others = (rooms.get(channel) ?? 1) - 1;
      rooms.set(channel, others);
      if (others > 0 || channel.disconnected) return;
      channel.stopWatching().catch((error) => logger.warn(`Could not stop watching a discussion: ${error}`));
    };
  }, [channel]);

  return {
    streamClient: client,
    /** `useStreamClient` connects again by itself. */
    isClientDown: !!streamClientError,
    channel,
    error: state.status === 'error' ? state.error : undefined,
  };
}
