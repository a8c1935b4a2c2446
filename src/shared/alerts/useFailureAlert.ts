import { useCallback } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { useShowAlert } from './useShowAlert';

/** Returns a function that shows the generic error alert, for failures without a text of their own. */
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
