import type { ComponentProps } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { Snackbar } from './Snackbar';

/** Says that something went wrong, for as long as that holds. */
export function FailureSnackbar(
  props: Pick<ComponentProps<typeof Snackbar>, 'visible' | 'action' | 'testID'>,
) {
  const { translate } = useLocale();
  return (
    <Snackbar
      {...props}
      icon="blocked_medium"
      title={translate('Generic-ErrorAlert-Header')}
      duration="infinite"
    />
  );
}
