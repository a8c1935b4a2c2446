import type { ReactNode } from 'react';
import { AttendeeMessagingProvider } from '@/shared/messaging/AttendeeMessagingContext';
import { StreamClientProvider } from '@/shared/messaging/StreamClientContext';
import { loadChatClient } from './loadChat';

/** Provides the chat client and the state of messaging to all screens of an open event. */
export function MessagingProviders({ children }: { children: ReactNode }) {
  return (
    <StreamClientProvider loadClient={loadChatClient}>
      <AttendeeMessagingProvider>{children}</AttendeeMessagingProvider>
    </StreamClientProvider>
  );
}
