import { useEffect, useState } from 'react';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { LoadingScreen } from '@/components/spinners/LoadingScreen';
import { usePressAfterAutocorrection } from '@/components/textInputs/usePressAfterAutocorrection';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { useNetInfo } from '@/services/network';
import { useDraft } from '@/shared/drafts/useDraft';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogError } from '@/shared/tracking/useLogError';
import { useSaveAndLeave } from '@/shared/useSaveAndLeave';
import { useConfirmationNumber } from '../useConfirmationNumber';
import { withLogin } from '../withExhibitorAccess';
import { ContactUsScreenView } from './ContactUsScreenView';
import { useSendLead } from './useSendLead';

const logger = new Logger('ContactUsScreen');

function ContactUs() {
  const { exhibitorId, completedCallback } = useNavigationParams('ContactExhibitor');
  const { translate } = useLocale();
  const isOffline = !useNetInfo().isInternetReachable;
  const { query, confirmationNumber } = useConfirmationNumber();
  const sendLead = useSendLead(exhibitorId, confirmationNumber);
  const draft = useDraft<string>(`message to ${exhibitorId}`);
  const [message, setMessage] = useState(() => draft.read() ?? '');
  const [hasNoBadge, setHasNoBadge] = useState(false);
  const failure = {
    headerText: translate('ContactUs-Error-Header'),
    bodyText: translate('ContactUs-Error-Message'),
  };
  const form = useSaveAndLeave({ draft, failure });

  useRefetch(query.refetch, query.loading);
  useLogError(logger, 'Error loading digital badge', query.error);
  useEffect(() => {
    if (query.error) setHasNoBadge(true);
  }, [query.error]);

  function write(text: string) {
    setMessage(text);
    draft.save(text);
  }

  const send = usePressAfterAutocorrection(async () => {
    if (isOffline || !message.trim()) return;
    setHasNoBadge(false);
    if (!(await form.save(() => sendLead(message)))) return;
    setMessage('');
    completedCallback?.(true);
  });

  const hasFailed = form.state === 'failed';
  const isBusy = form.state === 'saving' || (!query.data && !query.error);
  return (
    <>
      <ContactUsScreenView
        message={message}
        onChange={write}
        disabled={isBusy || isOffline}
        onSend={send}
        onCancel={form.leave}
      />
      {isBusy && <LoadingScreen />}
      <Snackbar
        visible={hasFailed || hasNoBadge}
        icon="blocked_medium"
        title={failure.headerText}
        body={failure.bodyText}
        action={hasFailed ? { label: translate('ContactUs-Error-Retry-CTA'), onPress: send } : undefined}
        duration="long"
        onDismiss={() => {
          form.dismissFailure();
          setHasNoBadge(false);
        }}
      />
      <OfflineSnackbar visible={isOffline} />
    </>
  );
}

export const ContactUsScreen = withLogin(ContactUs, 'ContactUs-Navigation-Title');
