import { EventLaunchErrorScreen } from '@/components/eventDiscovery/EventLaunchErrorScreen';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useConfig } from '@/shared/event/ConfigContext';

/** Tells the user that the event and their profile have moved to another app. */
export function EventMovedAppsErrorScreen() {
  const { translate } = useLocale();
  const { isDefaultApp } = useConfig();
  return (
    <EventLaunchErrorScreen
      isDefault={isDefaultApp}
      showButton={false}
      testID="event-moved-apps-error"
      header={translate('EventMovedError-Header')}
      subheader={translate('EventMovedError-SubHeader')}
      onClosePress={NavigationActions.exitEvent}
    />
  );
}
