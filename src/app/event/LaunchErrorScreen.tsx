import { EventLaunchErrorScreen } from '@/components/eventDiscovery/EventLaunchErrorScreen';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useConfig } from '@/shared/event/ConfigContext';

/** Says why the event can't be shown, and has a button that leads back to the list of events. */
export function LaunchErrorScreen({ header, body }: { header?: string; body?: string }) {
  const { translate } = useLocale();
  const { isDefaultApp } = useConfig();
  return (
    <EventLaunchErrorScreen
      isDefault={isDefaultApp}
      header={header ?? translate('OpenEventError-Header')}
      subheader={body ?? translate('OpenEventError-Body')}
      buttonText={translate('OpenEventError-ActionButton')}
      onButtonPress={NavigationActions.exitEvent}
      onClosePress={NavigationActions.exitEvent}
    />
  );
}
