import { useApolloClient } from '@apollo/client/react';
import type { Channel, ChannelFilters, ChannelOptions, ChannelSort, StreamChat } from 'stream-chat';
import { MESSAGING_TYPE } from '@/database/people/attendeeConstants';
import { CREATE_CHANNEL } from '@/graphql/operations/chat';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { useAttendeeMessaging } from '@/shared/messaging/useAttendeeMessaging';

const ATTEMPTS = 3;

const logger = new Logger('useChannelSearch');

/** Copies only the message of an error. The client's errors contain the request with the user's token. */
const withoutRequest = (thrown: unknown) => new Error(toError(thrown).message);

/**
 * Returns functions that find channels with the connected chat client. Without a client, they resolve to `undefined`.
 */
export function useChannelSearch() {
  const graphql = useApolloClient();
  const { client, loadedChannels, updateChannels } = useAttendeeMessaging();

  async function createChannel(chat: StreamChat, attendeeId: string): Promise<Channel> {
    for (let attempt = 0; attempt < ATTEMPTS; attempt += 1) {
      const { data } = await graphql.mutate({ mutation: CREATE_CHANNEL, variables: { attendeeId } });
      const { status, channelId: id } = data?.createMessagingChannel ?? {};
      if (status !== 'done' || !id) continue;
      const [channel] = await chat.queryChannels({ type: { $in: [MESSAGING_TYPE.ATTENDEE_MESSAGING] }, id });
      if (channel) return channel;
    }
    throw new Error('The channel has not become ready');
  }

  /** Returns the channel between the user and the attendee. Creates it if there is none yet. */
  async function getChannel(attendeeId: string): Promise<{ channel?: Channel; error?: Error } | undefined> {
    if (!client?.userID || !attendeeId) return undefined;
    const key = `${client.userID}::${attendeeId}`;
    try {
      const channel = loadedChannels[key] ?? (await createChannel(client, attendeeId));
      if (!loadedChannels[key] && !channel.disconnected) updateChannels({ [key]: channel });
      return { channel };
    } catch (thrown) {
      const error = withoutRequest(thrown);
      logger.error('Error creating channel', { error });
      return { error };
    }
  }

  async function getChannels(filter: ChannelFilters, sort: ChannelSort, options: ChannelOptions) {
    try {
      return client && { channelList: await client.queryChannels(filter, sort, options) };
    } catch (thrown) {
      const error = withoutRequest(thrown);
      logger.error('Error querying channels', error);
      return { error };
    }
  }

  return { getChannel, getChannels };
}
