import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import type { Channel } from 'stream-chat';
import { Logger } from '@/services/logging/logger';
import { useChatService, useStreamClient } from '@/shared/messaging/StreamClientContext';
import { type AccessVerification, ChannelConnection, type ConnectionState } from './ChannelConnection';

interface Options {
  /** Until somebody is known to be logged in. */
  loadingAuthorization: boolean;
  isChatModerator: boolean;
  verifyChat: (entity: { entityId: string }) => Promise<AccessVerification | undefined>;
}

const DISCONNECTED: ConnectionState = { status: 'disconnected' };

/** How many rooms watch a channel. Two tabs can show the same discussion, and the service knows one watch for both. */
const rooms = new WeakMap<Channel, number>();

const logger = new Logger('useChatChannel');

/** Connects to the chat service, joins the channel, and watches it for as long as the caller is there. */
export function useChatChannel(entityId: string, channelId: string | null, options: Options) {
  const { client, streamClientError } = useStreamClient({ ...useChatService(), chatEnabled: true });
  const [state, setState] = useState(DISCONNECTED);
  const { loadingAuthorization, isChatModerator } = options;
  const verifyChat = useEffectEvent(() => options.verifyChat({ entityId }));
  const record = useEffectEvent((next: ConnectionState) => {
    // Never the channel: it holds the client, and that the token.
    if (next.status === 'error') {
      logger.error(
        `Error: ${next.error}; State: ${state.status}; Payload: ${JSON.stringify({ entityId, channelId })}`,
      );
    }
    // The room may be the first to run the kit: a transition draws it apart from that.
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
    /** The client tries again by itself. */
    isClientDown: !!streamClientError,
    channel,
    error: state.status === 'error' ? state.error : undefined,
  };
}
