import { useEffect, useRef, useState } from 'react';
import { useNavigation, useScreenFocus } from '@/components/navigationAccessors';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { LoadingScreen } from '@/components/spinners/LoadingScreen';
import { useLocale } from '@/localization/localeContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { useNetInfo } from '@/services/network';
import { afterDialog } from '@/shared/alerts/afterDialog';
import { useShowAlert } from '@/shared/alerts/useShowAlert';
import { useDraft } from '@/shared/drafts/useDraft';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLoggedError } from '@/shared/tracking/useLoggedError';
import { useConfirmationNumber } from '../useConfirmationNumber';
import { withLogin } from '../withExhibitorAccess';
import { ContactUsScreenView } from './ContactUsScreenView';
import { useSendLead } from './useSendLead';

const logger = new Logger('ContactUsScreen');

function ContactUs() {
  const { exhibitorId, completedCallback } = useNavigationParams('ContactExhibitor');
  const { translate } = useLocale();
  const navigation = useNavigation();
  const isOffline = !useNetInfo().isInternetReachable;
  const { query, confirmationNumber } = useConfirmationNumber();
  const sendLead = useSendLead(exhibitorId, confirmationNumber);
  const draft = useDraft<string>(`message to ${exhibitorId}`);
  const [message, setMessage] = useState(() => draft.read() ?? '');
  const [status, setStatus] = useState<'writing' | 'sending' | 'notSent' | 'noBadge'>('writing');
  const isUnderWay = useRef(false);
  const { showErrorAlert } = useShowAlert();
  const failure = {
    headerText: translate('ContactUs-Error-Header'),
    bodyText: translate('ContactUs-Error-Message'),
  };

  useRefetch(query.refetch, query.loading);
  useLoggedError(logger, 'Error loading digital badge', query.error);
  useEffect(() => {
    if (query.error) setStatus('noBadge');
  }, [query.error]);

  function write(text: string) {
    setMessage(text);
    draft.keep(text);
  }

  const leave = () => navigation.isFocused() && navigation.goBack();
  const wasCovered = useRef(false);
  function finish() {
    wasCovered.current = !navigation.isFocused();
    completedCallback?.(true);
    leave();
  }
  // Whoever has looked at something else meanwhile hasn't read that the message was sent.
  useScreenFocus(() => {
    if (wasCovered.current) afterDialog(finish);
  });

  async function send() {
    if (isUnderWay.current || isOffline || !message.trim()) return;
    isUnderWay.current = true;
    setStatus('sending');
    draft.forget();
    const wasSent = await sendLead(message);
    isUnderWay.current = false;
    if (wasSent) {
      setMessage('');
      setStatus('writing');
      finish();
      return;
    }
    draft.keep(message);
    setStatus('notSent');
    if (!navigation.isFocused()) showErrorAlert(failure);
  }

  const hasFailed = status === 'notSent' || status === 'noBadge';
  const isBusy = status === 'sending' || (!query.data && !query.error);
  return (
    <>
      <ContactUsScreenView
        message={message}
        onChange={write}
        disabled={isBusy || isOffline}
        onSend={send}
        onCancel={leave}
      />
      {isBusy && <LoadingScreen />}
      <Snackbar
        visible={hasFailed}
        icon="blocked_medium"
        title={failure.headerText}
        body={failure.bodyText}
        action={
          status === 'notSent' ? { label: translate('ContactUs-Error-Retry-CTA'), onPress: send } : undefined
        }
        duration="long"
        onDismiss={() => setStatus((latest) => (latest === 'sending' ? latest : 'writing'))}
      />
      <OfflineSnackbar visible={isOffline} />
    </>
  );
}

export const ContactUsScreen = withLogin(ContactUs, 'ContactUs-Navigation-Title');
