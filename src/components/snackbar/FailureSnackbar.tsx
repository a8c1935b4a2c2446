import type { ComponentProps } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { Snackbar } from './Snackbar';

/** A snackbar that reports a failure. It stays until `visible` is false. */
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
