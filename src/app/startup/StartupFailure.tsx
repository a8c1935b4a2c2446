import { useLocale } from '@/localization/LocaleContext';
import { FullScreenConfirmation } from '../shell/FullScreenConfirmation';
import { ModalShell } from '../shell/ModalShell';

interface Props {
  error: Error;
  onRetry: () => void;
}

function FailureMessage({ error, onRetry }: Props) {
  const { translate } = useLocale();
  return (
    <FullScreenConfirmation
      headerText={translate('Universal-Error-Header')}
      bodyText={error.message}
      options={[{ label: translate('Universal-Error-Retry'), testID: 'startup-retry', onPress: onRetry }]}
    />
  );
}

export function StartupFailure(props: Props) {
  return (
    <ModalShell>
      <FailureMessage {...props} />
    </ModalShell>
  );
}
