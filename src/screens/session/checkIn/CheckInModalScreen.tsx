/*
 * Switches between typing a code, scanning it and the success message, and carries out the
 * check-in for the first two. Both ways end in `submit`, which looks up the attendee, sends the
 * code and then sets the view. Success replaces the form or scanner, while a failure leads to the
 * form with its error text, also after a scan.
 */
import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useState } from 'react';
import { track } from '@/account/analytics';
import { useGoBack } from '@/components/headers/useGoBack';
import { useNavigation } from '@/components/navigationHooks';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { localGql } from '@/services/gql';
import { useNetInfo } from '@/services/network';
import { GET_CURRENT_USER_ATTENDEE_ID } from '@/shared/people/useUserInfo';
import { CheckInCodeScreen, type CheckInResponse } from './CheckInCodeScreen';
import { CheckInSuccessScreen } from './CheckInSuccessScreen';
import { QRScannerScreen } from './QRScannerScreen';

const UPDATE_PARTICIPATION_STATUS = localGql(`
  query updateParticipationStatus(
    $eventId: String!
    $sessionId: String!
    $attendeeId: ID!
    $accessCode: String!
  ) {
    updateSessionCheckIn(
      eventId: $eventId
      sessionId: $sessionId
      accessCode: $accessCode
      attendeeId: $attendeeId
    ) @client {
      success isInvalidLoginCode
    }
  }
`);

/**
 * Used both for a thrown error and for an answer without data. It lacks `isInvalidLoginCode`, so
 * the form shows the generic error.
 */
const FAILED: CheckInResponse = { success: false };

/**
 * `locale` is split off because only the first query takes it. All that remains in `attempt`
 * becomes variables of the second one.
 */
async function checkIn(
  client: ApolloClient,
  { locale, ...attempt }: Record<'eventId' | 'sessionId' | 'accessCode' | 'locale', string>,
): Promise<CheckInResponse> {
  const { data: who } = await client.query({
    query: GET_CURRENT_USER_ATTENDEE_ID,
    variables: { eventId: attempt.eventId, locale },
  });
  // The profile's ID is preferred; `attendeeId` is used only if that is null or missing.
  const user = who?.event?.user;
  // With a cached result, a repeated attempt with the same code could be answered without checking
  // in again.
  const { data } = await client.query({
    query: UPDATE_PARTICIPATION_STATUS,
    variables: { ...attempt, attendeeId: user?.profile?.id ?? user?.attendeeId ?? '' },
    fetchPolicy: 'no-cache',
  });
  return data?.updateSessionCheckIn ?? FAILED;
}

/** Checks the attendee in to a session with the code from its room, which can be typed or scanned. */
export function CheckInModalScreen({ sessionId }: { sessionId: string }) {
  const client = useApolloClient();
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const close = useGoBack();
  // Reachability that isn't known yet counts as offline, so the submit button stays disabled until
  // the connection is confirmed.
  const isOffline = useNetInfo().isInternetReachable !== true;
  // Undefined stands for the form where the code is typed.
  const [checkInView, setCheckInView] = useState<'QR' | 'success'>();
  const [checkInResponse, setCheckInResponse] = useState<CheckInResponse>();

  const navigation = useNavigation();
  const isScanning = checkInView === 'QR';
  // Android passes its back button to the dialog around the check-in, which then goes back.
  useEffect(() => {
    if (!isScanning) return;
    // Going back while scanning returns to the form instead of leaving the check-in. Other actions
    // pass, as does a back action while this screen isn't focused. The returned function removes
    // the listener, so back works as usual in the other views.
    return navigation.addListener('beforeRemove', (event) => {
      if (event.data.action.type !== 'GO_BACK' || !navigation.isFocused()) return;
      event.preventDefault();
      setCheckInView(undefined);
    });
  }, [navigation, isScanning]);

  // Never rejects, because errors become `FAILED`. The form's spinner therefore stops after an
  // error too.
  async function submit(accessCode: string) {
    const response = await checkIn(client, { eventId, sessionId, accessCode, locale }).catch(() => FAILED);
    setCheckInView(response.success ? 'success' : undefined);
    // Kept when the scanner is opened, so closing it without a scan shows the last error again.
    if (!response.success) setCheckInResponse(response);
  }

  function openQRScanner() {
    setCheckInView('QR');
    track({ id: 'open_scanner', entity_id: sessionId }, eventId);
  }

  if (checkInView === 'success') return <CheckInSuccessScreen onDone={close} />;
  if (isScanning) {
    return <QRScannerScreen closeScanner={() => setCheckInView(undefined)} onQRCodeScan={submit} />;
  }
  return (
    <>
      <CheckInCodeScreen
        checkInResponse={checkInResponse}
        isOffline={isOffline}
        onCheckInSubmit={submit}
        openQRScanner={openQRScanner}
        onClose={close}
      />
      <OfflineSnackbar visible={isOffline} verticalOffset={100} />
    </>
  );
}
