import { useCallback } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { useShowAlert } from './useShowAlert';

/** Returns the function that tells users of a failure for which there is no text of its own. */
export function useFailureAlert(options?: Parameters<typeof useShowAlert>[0]): () => void {
  const { translate } = useLocale();
  const { showErrorAlert } = useShowAlert(options);
  return useCallback(
    () =>
      showErrorAlert({
        headerText: translate('Generic-ErrorAlert-Header'),
        bodyText: translate('Generic-ErrorAlert-Body'),
      }),
    [showErrorAlert, translate],
  );
}
