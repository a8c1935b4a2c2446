import { ApolloEmptyScreen } from '@/components/screen/stateScreens';
import { useLocale } from '@/localization/LocaleContext';
import { LoginPromptScreen } from '../people/LoginPromptScreen';

// Screens that replace a list of connections, the user's or another attendee's, while the user is logged out or
// offline.

export const LockedConnections = () => (
  <LoginPromptScreen
    title="Profile-Menu-Connections"
    prompt="Connections-LoginPrompt-Body"
    testID="locked-connections-empty-state"
  />
);

export function OfflineConnections() {
  const { translate } = useLocale();
  return (
    <ApolloEmptyScreen
      headerProps={{ title: translate('Profile-Menu-Connections') }}
      illustrationKey="venue_map_placeholder"
      title={translate('Generic-OfflineAlert-Header')}
      subtitle={translate('Generic-OfflineAlert-Body')}
      testID="connections-offline-state"
    />
  );
}
