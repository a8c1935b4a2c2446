import { createContext, type ReactNode, useEffect, useMemo, useReducer, useRef } from 'react';
import type { Channel, StreamChat } from 'stream-chat';
import { useAppState } from '@/components/device/useAppState';
import { useNetworkState } from '@/services/network';
import { useStreamClient } from './StreamClientContext';
import { reconnectAfterAbsence } from './streamChatPatches/patchChatSocket';

interface MessagingState {
  /** Number of unread messages in all channels, including those of discussions. */
  unreadCount: number;
  /** One-to-one channels found so far. The keys are "<chat user id>::<attendee id>". */
  loadedChannels: Record<string, Channel>;
}

type Action =
  | { type: 'UPDATE_CHANNELS'; loadedChannels: MessagingState['loadedChannels'] }
  | { type: 'UPDATE_UNREAD_COUNT'; unreadCount: number }
  | { type: 'FORGET' };

const EMPTY: MessagingState = { unreadCount: 0, loadedChannels: {} };
const UNREAD_COUNT_DEBOUNCE_MS = 100;

function reduce(state: MessagingState, action: Action): MessagingState {
  switch (action.type) {
    case 'UPDATE_CHANNELS':
      return { ...state, loadedChannels: { ...state.loadedChannels, ...action.loadedChannels } };
    case 'UPDATE_UNREAD_COUNT':
      return action.unreadCount === state.unreadCount ? state : { ...state, unreadCount: action.unreadCount };
    case 'FORGET':
      return EMPTY;
  }
}

/** Reports the number of unread messages, at first and after each change, until the returned function is called. */
function followUnreadCount(client: StreamChat, report: (unreadCount: number) => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const take = (count: unknown) => {
    if (typeof count !== 'number') return;
    clearTimeout(timer);
    timer = setTimeout(() => report(count), UNREAD_COUNT_DEBOUNCE_MS);
  };
  if (client.user && 'total_unread_count' in client.user) take(client.user.total_unread_count);
  // After a reconnection, the service sends the number only in `me`, the user's own record.
  const { unsubscribe } = client.on((event) =>
    take(event.total_unread_count ?? event.me?.total_unread_count),
  );
  return () => {
    clearTimeout(timer);
    unsubscribe();
  };
}

interface AttendeeMessaging extends MessagingState {
  updateChannels: (loadedChannels: MessagingState['loadedChannels']) => void;
  /** Returns the channel that the list of conversations opens, and then the one that the open conversation shows. */
  getCurrentChannel: () => Channel | undefined;
  setCurrentChannel: (channel: Channel | undefined) => void;
}

export const AttendeeMessagingContext = createContext<AttendeeMessaging | null>(null);

/** Provides the number of unread messages and the channels found so far. Resets both when the chat client changes. */
export function AttendeeMessagingProvider({ children }: { children: ReactNode }) {
  const { client } = useStreamClient();
  const [state, dispatch] = useReducer(reduce, EMPTY);
  const currentChannel = useRef<Channel>(undefined);

  useEffect(() => {
    if (!client) return;
    const stop = followUnreadCount(client, (unreadCount) =>
      dispatch({ type: 'UPDATE_UNREAD_COUNT', unreadCount }),
    );
    return () => {
      stop();
      currentChannel.current = undefined;
      dispatch({ type: 'FORGET' });
    };
  }, [client]);

  // stream-chat-expo 9 closes the connection when the app goes to the background, and reopens it only if one of its
  // views is mounted.
  useAppState({
    didBecomeActive() {
      if (!client?.userID || !client.wsConnection) return;
      if (client.wsConnection.isDisconnected) void client.openConnection();
      else reconnectAfterAbsence(client.wsConnection);
    },
  });
  // stream-chat-expo 9 does this, too, but never on iPhones: NetInfo calls the internet unreachable there, since the app
  // has switched off its requests to Google.
  useNetworkState({
    didComeBackOnline: () => client?.wsConnection?.onlineStatusChanged({ type: 'online' } as Event),
  });

  const operations = useMemo(
    (): Omit<AttendeeMessaging, keyof MessagingState> => ({
      updateChannels: (loadedChannels) => dispatch({ type: 'UPDATE_CHANNELS', loadedChannels }),
      getCurrentChannel: () => currentChannel.current,
      setCurrentChannel(channel) {
        currentChannel.current = channel;
      },
    }),
    [],
  );
  const value = useMemo(() => ({ ...state, ...operations }), [state, operations]);
  return <AttendeeMessagingContext value={value}>{children}</AttendeeMessagingContext>;
}
