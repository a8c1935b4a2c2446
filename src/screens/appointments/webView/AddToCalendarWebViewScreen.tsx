import { openLink } from '@/components/links/openLink';
import { SimpleWebView } from '@/components/webView/SimpleWebView';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { AppointmentWebViewErrorScreen, PageFrame } from './pageStates';

const logger = new Logger('AddToCalendarWebView');

const renderError = () => <AppointmentWebViewErrorScreen />;

/** The file for the phone's own calendar, which Safari offers to add to it. */
const openFile = (url: string) =>
  void openLink(url).catch((error) => logger.error('Could not open the file for a calendar', error));

/** The page that offers an appointment to other calendars. It needs no login. */
export function AddToCalendarWebViewScreen() {
  const { name, url = '' } = useNavigationParams('AddToCalendarWebView');
  return (
    <PageFrame title={name}>
      <SimpleWebView uri={url} renderError={renderError} onHttpError={renderError} onFile={openFile} />
    </PageFrame>
  );
}
