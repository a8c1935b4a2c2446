/*
 * Shows a page of the platform in a web view and replaces it when there is an error, a missing
 * login or a success to report. The screen builds the URL, `LoggedInPage` waits for the token and
 * the attendee's id, and `AppointmentPage` renders the page and passes its messages to
 * `usePageMessages`. A retry travels the other way: it raises `attempt` in the screen, whose
 * changed key remounts everything below, so headers are requested again and old error states are
 * gone.
 */
import { useState } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { calendarTestIds } from '@/components/calendar/testIds';
import { useGoBack } from '@/components/headers/useGoBack';
import { SimpleWebView } from '@/components/webView/SimpleWebView';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { getDeviceTimezone } from '@/services/dates';
import { useGoToHomeScreen } from '@/shared/event/useBackToHomeScreen';
import { LockedContentMessage } from '@/shared/gates/LockedContent';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { useLogEntity } from '@/shared/tracking/useLogEntity';
import { useStylesContext } from '@/theme';
import {
  AppointmentWebViewErrorScreen,
  AppointmentWebViewFrame,
  AppointmentWebViewSuccessScreen,
} from './AppointmentWebViewFrame';
import { getPageUrl } from './pageUrls';
import { usePageMessages } from './usePageMessages';
import { useTokenHeaders } from './useTokenHeaders';

/**
 * The last statement gives the script a plain value as its result, which `react-native-webview`
 * asks for, since injected scripts may otherwise fail silently.
 */
const FORBID_ZOOMING = `
  const viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=0';
  document.head.appendChild(viewport);
  true;
`;

interface PageProps {
  uri: string;
  headers: Record<string, string>;
  attendeeId: string;
  onRetry: () => void;
}

/** The web page. After it has reported a successful change, a success message replaces it. */
function AppointmentPage({ uri, headers, attendeeId, onRetry }: PageProps) {
  const { keyboardAvoidingViewContainer } = useStylesContext().styles.screens.appointmentWebViewScreen;
  const { translate } = useLocale();
  const goBack = useGoBack();
  const goHome = useGoToHomeScreen();
  // Holds the key of the text instead of its translation, so the message follows a change of the
  // language. Once it is set, the web view is unmounted.
  const [successText, onSuccess] = useState<TextKey>();
  // Never reset here. A retry clears it by remounting the component.
  const [lacksMeeting, setLacksMeeting] = useState(false);
  const messages = usePageMessages({
    uri,
    attendeeId,
    onSuccess,
    onMeetingNotFound: () => setLacksMeeting(true),
  });
  const renderError = () => <AppointmentWebViewErrorScreen onRetry={onRetry} />;

  if (successText) {
    return (
      <AppointmentWebViewSuccessScreen subtitle={translate(successText)} onContinue={goHome ?? goBack} />
    );
  }
  if (lacksMeeting) return renderError();
  return (
    // On iOS, the web view itself makes space for the keyboard.
    <KeyboardAvoidingView
      enabled={operatingSystem === 'android'}
      behavior="height"
      keyboardVerticalOffset={25}
      style={keyboardAvoidingViewContainer}
    >
      <SimpleWebView
        {...messages}
        uri={uri}
        headers={headers}
        limitsNavigationsToAppBoundDomains
        injectedScript={FORBID_ZOOMING}
        renderError={renderError}
        onHttpError={renderError}
      />
    </KeyboardAvoidingView>
  );
}

/**
 * Renders the page once the login and the attendee's id are loaded. The page needs the login's token, and changes are
 * saved under the attendee's id.
 */
function LoggedInPage({
  attendeeId,
  ...page
}: Pick<PageProps, 'uri' | 'onRetry'> & { attendeeId?: string | null }) {
  // Loading the token has three outcomes besides success with a token: still loading, failed, or
  // loaded without an `Authorization` header. The last one means that nobody is logged in, so it
  // leads to a login prompt instead of an error.
  const headers = useTokenHeaders(page.onRetry);
  if (headers.is === 'loading') return null;
  if (headers.is === 'failed') return <AppointmentWebViewErrorScreen onRetry={headers.retry} />;
  if (!headers.value.Authorization) {
    return (
      <LockedContentMessage
        text="Schedule-MySchedule-LockedLoginPrompt-Body"
        link="Schedule-MySchedule-LoginPrompt-Link"
        testID={calendarTestIds.EMPTY}
      />
    );
  }
  // The token can be there before the attendee's id. Nothing is rendered until the id arrives, as
  // messages couldn't be saved without it.
  return attendeeId ? <AppointmentPage {...page} headers={headers.value} attendeeId={attendeeId} /> : null;
}

/**
 * A component of its own, because hooks can't be called conditionally. Rendering it only when
 * there is an exhibitor's id makes the logging conditional.
 */
function ExhibitorVisit({ id }: { id: string }) {
  useLogEntity({ exhibitor: { id } }, 'View Exhibitor Appointment Screen');
  return null;
}

/** Shows the platform's web page for an appointment or a time block. */
export function AppointmentWebViewScreen() {
  const params = useNavigationParams('AppointmentWebView');
  useScreenViewTracking({ id: 'View Appointment Schedule Page', factOrigin: params.factOrigin });
  const { locale, selectedTimezone = getDeviceTimezone() } = useLocale();
  // Undefined if the appointment's id is missing. The error screen then gets no retry, since a new
  // attempt would have the same parameters.
  const uri = getPageUrl(useEventContext(), params, selectedTimezone, locale);
  const { attendeeId } = useUserInfo();
  // Part of the key below: for the attendee `ada`, a retry changes it from `ada 0` to `ada 1`. A
  // different attendee changes it too, so no state carries over between attendees.
  const [attempt, setAttempt] = useState(0);

  return (
    <AppointmentWebViewFrame title={params.name}>
      {params.exhibitorId && <ExhibitorVisit id={params.exhibitorId} />}
      {uri ? (
        <LoggedInPage
          key={`${attendeeId} ${attempt}`}
          uri={uri}
          attendeeId={attendeeId}
          onRetry={() => setAttempt(attempt + 1)}
        />
      ) : (
        <AppointmentWebViewErrorScreen />
      )}
    </AppointmentWebViewFrame>
  );
}
