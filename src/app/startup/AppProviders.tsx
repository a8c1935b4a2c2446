import { GraphQLClientProvider } from '@/graphql/client';
import type { EnvironmentConfig } from '@/services/settings/configuration';
import { PubNubProvider } from '@/shared/announcements/PubNubProvider';
import { ConfigProvider } from '@/shared/event/ConfigContext';
import { NotificationProvider } from '@/shared/notifications/NotificationProvider';
import { WebcastStreamStatusProvider } from '@/shared/webcasts/webcastStreamStatusContext';
import { AppNavigationRoot } from '../navigators/AppNavigationRoot';
import { OpenLastEventShim } from '../providers/OpenLastEventShim';
import { DefaultLocaleProvider } from './DefaultLocaleProvider';

/** Wraps all screens of the app in their providers. */
export function AppProviders({ config }: { config: EnvironmentConfig }) {
  return (
    <ConfigProvider config={config}>
      <GraphQLClientProvider config={config}>
        <DefaultLocaleProvider>
          <OpenLastEventShim />
          <PubNubProvider>
            <NotificationProvider>
              <WebcastStreamStatusProvider>
                <AppNavigationRoot />
              </WebcastStreamStatusProvider>
            </NotificationProvider>
          </PubNubProvider>
        </DefaultLocaleProvider>
      </GraphQLClientProvider>
    </ConfigProvider>
  );
}
