import { SimpleWebView } from '@/components/webView/SimpleWebView';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { openUrl } from '@/shared/links/openUrl';
import { AppointmentWebViewErrorScreen, AppointmentWebViewFrame } from './AppointmentWebViewFrame';

const renderError = () => <AppointmentWebViewErrorScreen />;

/**
 * The web page that adds an appointment to a calendar. It needs no login. The file for the iPhone's own calendar opens
 * in Safari, which offers to add the appointment.
 */
export function AddToCalendarWebViewScreen() {
  const { name, url = '' } = useNavigationParams('AddToCalendarWebView');
  return (
    <AppointmentWebViewFrame title={name}>
      <SimpleWebView uri={url} renderError={renderError} onHttpError={renderError} onFile={openUrl} />
    </AppointmentWebViewFrame>
  );
}
