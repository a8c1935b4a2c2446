import { useEffect } from 'react';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { FirstLoginStep } from './LoginEmailChallengeScreen';
import { useScreenCancel } from './session/useCloseLogin';
import { useIsOfflineOrUnknown } from './session/useIsOfflineOrUnknown';
import { useLoginDraft } from './session/useLoginDraft';
import { useLoginHost } from './session/useLoginHost';
import { CustomTerms } from './views/CustomTerms';
import { ExhibitorConsentScreenView } from './views/ExhibitorConsentScreenView';

/** Calls `onDecline` when the screen unmounts, since users can also leave it with the phone's back button or a link. */
function useDeclineOnLeaving(onDecline?: () => void): void {
  useEffect(() => onDecline, [onDecline]);
  // Deletes the name and email that were entered before if the user goes back, but keeps them if a link leads away.
  useLoginDraft();
}

export function CustomTermsScreen() {
  const params = useNavigationParams('CustomTerms');
  const { title = '', terms, onAccept } = params;
  const { translate } = useLocale();
  const { onScreenClose } = useScreenCancel(params);
  const host = useLoginHost();
  const isOffline = useIsOfflineOrUnknown();
  useDeclineOnLeaving(params.onDecline);

  if (!terms || !onAccept) return <FirstLoginStep />;
  return (
    <>
      <CustomTerms
        title={title}
        body={terms}
        declineLabel={translate('Login-TermsAndConditions-Decline-Button')}
        acceptLabel={translate('Login-TermsAndConditions-Accept-Button')}
        isOffline={isOffline}
        onDecline={onScreenClose}
        onAccept={() => onAccept(host)}
      />
      <OfflineSnackbar visible={isOffline} />
    </>
  );
}

export function ExhibitorConsentScreen() {
  const { configuration, onSubmit, onDecline } = useNavigationParams('ExhibitorConsent');
  const host = useLoginHost();
  const isOffline = useIsOfflineOrUnknown();
  useDeclineOnLeaving(onDecline);

  if (!configuration || !onSubmit) return <FirstLoginStep />;
  return (
    <ExhibitorConsentScreenView
      configuration={configuration}
      isOffline={isOffline}
      onSubmitForm={(values) => onSubmit(values, host)}
    />
  );
}
