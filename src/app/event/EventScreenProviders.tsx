import type { ReactNode } from 'react';
import { MessagingProviders } from '@/screens/chat/MessagingProviders';
import { EventAlerts } from '@/shared/alerts/alertQueue';
import { EventEntityCacheMonitor } from './EventEntityCacheMonitor';
import { EventLocaleProvider } from './EventLocaleProvider';
import { EventThemeProvider } from './EventThemeProvider';

/** What the screens of an event stand in, once its first documents are there. */
export function EventScreenProviders({ children }: { children: ReactNode }) {
  return (
    <>
      <EventEntityCacheMonitor />
      <EventThemeProvider>
        <EventLocaleProvider>
          <MessagingProviders>
            <EventAlerts>{children}</EventAlerts>
          </MessagingProviders>
        </EventLocaleProvider>
      </EventThemeProvider>
    </>
  );
}
