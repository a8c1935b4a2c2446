import { EventLaunchErrorScreen } from '@/components/eventDiscovery/EventLaunchErrorScreen';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useConfig } from '@/shared/event/ConfigContext';
import { pickLoginParams } from '../session/loginNavigation';

export function UnopenedEventScreen({ buttonKey = 'OpenEventError-ActionButton' }: { buttonKey?: TextKey }) {
  const { translate } = useLocale();
  const { isDefaultApp } = useConfig();
  return (
    <EventLaunchErrorScreen
      isDefault={isDefaultApp}
      header={translate('OpenEventError-Header')}
      subheader={translate('OpenEventError-Body')}
      buttonText={translate(buttonKey)}
      onButtonPress={NavigationActions.exitEvent}
      onClosePress={NavigationActions.exitEvent}
    />
  );
}

export const MagicLinkOfflineErrorScreen = () => (
  <UnopenedEventScreen buttonKey="Login-MagicLink-To-Directory-Button" />
);

export function MagicLinkExpiredScreen() {
  const { environment, eventId, ...params } = useNavigationParams('MagicLinkExpired');
  const { translate } = useLocale();
  const { isDefaultApp } = useConfig();
  // Without an event in the link, there is no login to open.
  const button =
    environment && eventId
      ? {
          buttonText: translate('Login-MagicLink-Expired-To-Login-Button'),
          onButtonPress() {
            NavigationActions.goBack();
            NavigationActions.openLogin(environment, eventId, pickLoginParams(params));
          },
        }
      : {
          buttonText: translate('Login-MagicLink-To-Directory-Button'),
          onButtonPress: NavigationActions.exitEvent,
        };
  return (
    <EventLaunchErrorScreen
      isDefault={isDefaultApp}
      header={translate('Login-MagicLink-Expired-Header')}
      subheader={translate('Login-MagicLink-Expired-Body')}
      {...button}
      onClosePress={NavigationActions.goBack}
    />
  );
}
