/*
 * Requests the link to an event's surveys and shows that page below the header, or an empty body
 * if there is no link. The offline notice sits outside the loadable screen, so it doesn't depend
 * on whether the link is loading, found or missing.
 */
import { useEffect } from 'react';
import { BelowHeader, EmptyBody } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { SimpleWebView } from '@/components/webView/SimpleWebView';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import { useBackToHomeScreen } from '@/shared/event/useBackToHomeScreen';
import { useEventSurveyLink } from '@/shared/event/useEventSurveyLink';
import { useAuthStatus } from '@/shared/gates/withAuthStatus';
import { contentTestIds } from './testIds';

const logger = new Logger('SurevyWebViewScreen');

/** Shows the web page with the attendee's surveys for the event. */
export function SurveyWebViewScreen() {
  const { translate } = useLocale();
  const { isLoggedIn } = useAuthStatus();
  const isOffline = useIsOffline();
  const { loading, url } = useEventSurveyLink(isLoggedIn);
  const backToHomeScreen = useBackToHomeScreen();
  // Narrower than the condition for the empty body: a user who isn't logged in and has no link
  // sees that body too, but this isn't logged as an error.
  const isMissing = isLoggedIn && !loading && !url;
  // Logging in an effect that depends on the flag gives one entry each time the link turns out to
  // be missing, instead of one per render.
  useEffect(() => {
    if (isMissing) logger.error('Surveys Not found Error');
  }, [isMissing]);

  return (
    <>
      <LoadableScreen
        state={loading ? { is: 'loading' } : { is: 'ready', value: url }}
        title={translate('ContactDetail-Sections-Surveys')}
        headerLeft={backToHomeScreen}
      >
        {(surveyUrl, bindings) =>
          surveyUrl ? (
            <BelowHeader {...bindings}>
              <SimpleWebView uri={surveyUrl} />
            </BelowHeader>
          ) : (
            <EmptyBody
              {...bindings}
              illustrationKey="survey"
              title={translate('Surveys-WebView-Error-Header')}
              subtitle={translate('Surveys-WebView-Error-Body')}
              testID={contentTestIds.NO_SURVEY}
            />
          )
        }
      </LoadableScreen>
      <OfflineSnackbar visible={isOffline} />
    </>
  );
}
