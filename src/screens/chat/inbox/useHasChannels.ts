import { useIsFocused } from '@react-navigation/native';
import { startTransition, useEffect, useEffectEvent, useReducer, useState } from 'react';
import type { StreamChat } from 'stream-chat';
import { useIsOffline } from '@/services/network';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useChannelSearch } from '../useChannelSearch';
import { CHANNEL_SORT, getChannelFilter } from './channelQuery';
import { findNewConversations } from './findNewConversations';

type Answer = 'checking' | 'some' | 'none' | 'failed';

/** Whether the user has a conversation. Until one is found, it is asked whenever the answer may have changed. */
export function useHasChannels(client: StreamChat | undefined): Answer {
  const { getChannels } = useChannelSearch();
  const isFocused = useIsFocused();
  const isOffline = useIsOffline();
  const [answer, setAnswer] = useState<Answer>('checking');
  const [retries, retry] = useReducer((count: number) => count + 1, 0);
  useRetryAfterFailure(answer === 'failed', retry);
  const isAsking = isFocused && !isOffline && answer !== 'some';
  const findAnswer = useEffectEvent(async (chat: StreamChat, userId: string): Promise<Answer | undefined> => {
    if (findNewConversations(chat).length > 0) return 'some';
    const options = { state: true, watch: false, limit: 1 };
    const found = await getChannels(getChannelFilter(userId), CHANNEL_SORT, options);
    if (!found) return undefined;
    if ('error' in found) return 'failed';
    return found.channelList.length > 0 ? 'some' : 'none';
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each retry asks again
  useEffect(() => {
    const userId = client?.userID;
    if (!client || !userId || !isAsking) return;
    let isWanted = true;
    const check = async () => {
      const found = await findAnswer(client, userId);
      // The list is the first to run the kit: a transition draws it apart from that.
      if (isWanted && found) startTransition(() => setAnswer(found));
    };
    void check();
    const { unsubscribe } = client.on(({ type, online }) => {
      if (type.endsWith('message_new') || type === 'message.new' || online) void check();
    });
    return () => {
      isWanted = false;
      unsubscribe();
    };
  }, [client, isAsking, retries]);

  return answer;
}
