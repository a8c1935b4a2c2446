import { useState } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { FullScreenConfirmation } from './FullScreenConfirmation';

const RESET_DELAY_MS = 2000;

const logger = new Logger('CorruptDBErrorModal');

interface Props {
  /** Deletes the damaged data. */
  reset: () => Promise<void>;
  onResetComplete: () => void;
}

/** Offers to delete the local data when a database can't be read. */
export function CorruptDBErrorModal({ reset, onResetComplete }: Props) {
  const { translate } = useLocale();
  const [isResetting, setIsResetting] = useState(false);

  const startReset = async () => {
    setIsResetting(true);
    try {
      await reset();
      setTimeout(onResetComplete, RESET_DELAY_MS);
    } catch (error) {
      logger.error('Could not delete the damaged data', error);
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
          onPress: startReset,
        },
      ]}
    />
  );
}
