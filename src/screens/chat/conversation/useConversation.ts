import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useReducer, useState } from 'react';
import type { Channel, StreamChat } from 'stream-chat';
import type { ConversationAttendee } from '@/navigation/routeParams';
import { useIsOffline } from '@/services/network';
import { useAttendeeMessaging } from '@/shared/messaging/useAttendeeMessaging';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { getGroupChannelMembers } from '../channelMembers';
import { useChannelSearch } from '../useChannelSearch';
import { useMessagingClient } from '../useMessagingClient';

export type Conversation =
  | { is: 'loading' }
  | { is: 'failed' }
  | { is: 'ready'; client: StreamChat; channel: Channel };

export const getAttendeeId = ({ attendeeId, id }: ConversationAttendee): string => attendeeId ?? id;

/**
 * The channel in which the user talks to that attendee. Several conversations can be open in different tabs, so
 * each keeps its own channel, and takes the current one only when it opens and finds its attendee in it.
 */
export function useConversation(attendee: ConversationAttendee | undefined): Conversation {
  const attendeeId = attendee && getAttendeeId(attendee);
  const { client, isUnavailable } = useMessagingClient(!!attendeeId);
  const { getCurrentChannel, setCurrentChannel } = useAttendeeMessaging();
  const { getChannel } = useChannelSearch();
  const isFocused = useIsFocused();
  const isOffline = useIsOffline();
  const [found, setFound] = useState<{ client: StreamChat; attendeeId: string; channel?: Channel }>();
  const answer = found?.client === client && found?.attendeeId === attendeeId ? found : undefined;
  const channel = answer?.channel;
  const [retries, retry] = useReducer((count: number) => count + 1, 0);
  useRetryAfterFailure(answer && !channel, retry);

  const findChannel = useEffectEvent(async (id: string) => {
    const currentChannel = getCurrentChannel();
    const holdsAttendee = getGroupChannelMembers(currentChannel?.state.members ?? {}).attendeeIds.includes(
      id,
    );
    const isOther = id !== client?.user?.attendeeId;
    return holdsAttendee && isOther ? currentChannel : (await getChannel(id))?.channel;
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a failed search is repeated, and at once when the network returns
  useEffect(() => {
    if (!client || !attendeeId || channel || !isFocused) return;
    let isWanted = true;
    findChannel(attendeeId).then((result) => isWanted && setFound({ client, attendeeId, channel: result }));
    return () => {
      isWanted = false;
    };
  }, [client, attendeeId, channel, isFocused, isOffline, retries]);

  useFocusEffect(
    useCallback(() => {
      if (!channel) return;
      setCurrentChannel(channel);
      return () => setCurrentChannel(undefined);
    }, [channel, setCurrentChannel]),
  );

  if (client && channel) return { is: 'ready', client, channel };
  return { is: isUnavailable || answer ? 'failed' : 'loading' };
}
