import { useState } from 'react';
import { useLocale } from '@/localization/localeContext';
import { deleteAllDatabases } from '@/platform/documents';
import { Logger } from '@/services/logging/logger';
import { FullScreenConfirmation } from './FullScreenConfirmation';

const SETTLING_TIME = 2000;

const logger = new Logger('CorruptDBErrorModal');

/** Offers to start afresh when the local databases can't be read. */
export function CorruptDBErrorModal({ onResetComplete }: { onResetComplete: () => void }) {
  const { translate } = useLocale();
  const [isResetting, setIsResetting] = useState(false);

  const reset = async () => {
    setIsResetting(true);
    try {
      await deleteAllDatabases();
      setTimeout(onResetComplete, SETTLING_TIME);
    } catch (error) {
      logger.error('Could not delete the local databases', error);
      setIsResetting(false);
    }
  };

  return (
    <FullScreenConfirmation
      headerText={translate('Reset-App-Error-Header')}
      bodyText={translate('Reset-App-Error-SubHeader')}
      options={[
        {
          label: translate('Reset-App-Error-Button-Label'),
          testID: 'reset-button',
          loading: isResetting,
          onPress: reset,
        },
      ]}
    />
  );
}
