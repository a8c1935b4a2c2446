import { SimpleWebView } from '@/components/webView/SimpleWebView';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { openUrl } from '@/shared/links/openUrl';
import { AppointmentWebViewErrorScreen, AppointmentWebViewFrame } from './AppointmentWebViewFrame';

const renderError = () => <AppointmentWebViewErrorScreen />;

/**
 * The page that offers an appointment to other calendars. It needs no login. Safari takes its file for the iPhone's own
 * calendar, and offers to add it.
 */
export function AddToCalendarWebViewScreen() {
  const { name, url = '' } = useNavigationParams('AddToCalendarWebView');
  return (
    <AppointmentWebViewFrame title={name}>
      <SimpleWebView uri={url} renderError={renderError} onHttpError={renderError} onFile={openUrl} />
    </AppointmentWebViewFrame>
  );
}
