import { useLocale } from '@/localization/localeContext';
import { useShowAlert } from './useShowAlert';

/** Tells that something has failed for which there are no words of its own. */
export function useFailureAlert(options?: Parameters<typeof useShowAlert>[0]): () => void {
  const { translate } = useLocale();
  const { showErrorAlert } = useShowAlert(options);
  return () =>
    showErrorAlert({
      headerText: translate('Generic-ErrorAlert-Header'),
      bodyText: translate('Generic-ErrorAlert-Body'),
    });
}
