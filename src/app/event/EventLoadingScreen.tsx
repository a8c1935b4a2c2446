import { LoginMagicLinkLoadingScreen } from '@/components/eventDiscovery/LoginMagicLinkLoadingScreen';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useConfig } from '@/shared/event/ConfigContext';
import { useEventInfo } from './useEventInfo';

interface Props {
  environment: string;
  eventId: string;
}

/** Shown in place of the event until enough of it is downloaded. */
export function EventLoadingScreen({ environment, eventId }: Props) {
  const { translate } = useLocale();
  const { isDefaultApp } = useConfig();
  const { title: eventTitle, downloadSize } = useEventInfo(environment, eventId);
  return (
    <LoginMagicLinkLoadingScreen
      isDefault={isDefaultApp}
      testID="EventDownloading-Screen"
      headers={[
        eventTitle
          ? translate('EventDownload-Download-Header', { eventTitle })
          : translate('EventDownload-Preflight-Header'),
      ]}
      body={downloadSize ? translate('EventDownload-Download-Body', { downloadSize }) : undefined}
      onClosePress={NavigationActions.exitEvent}
    />
  );
}
