import type { ReactNode } from 'react';
import { MessagingProviders } from '@/screens/chat/MessagingProviders';
import { EventAlerts } from '@/shared/alerts/alertQueue';
import { EventEntityCacheMonitor } from './EventEntityCacheMonitor';
import { EventLocaleProvider } from './EventLocaleProvider';
import { EventThemeProvider } from './EventThemeProvider';

/** Wraps the screens of an event in their providers. Needs the first documents of the event. */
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
