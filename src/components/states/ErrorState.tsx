/*
 * Fills `EmptyStateFull` with the general error texts and, if there is a handler, a retry button.
 */
import { useLocale } from '@/localization/LocaleContext';
import { EmptyStateFull } from './EmptyStateFull';

interface Props {
  /**
   * If undefined, `action` is too, and no button shows. It is called without arguments, so it
   * never receives what the button passes on.
   */
  onRetry?: () => void;
  illustrationKey?: string;
  testID?: string;
}

/** Replaces content that couldn't be loaded or rendered. */
export function ErrorState({ onRetry, illustrationKey = 'settings', testID = 'error-state' }: Props) {
  const { translate } = useLocale();
  return (
    <EmptyStateFull
      testID={testID}
      illustrationKey={illustrationKey}
      title={translate('Generic-ErrorAlert-Header')}
      subtitle={translate('Generic-ErrorAlert-Body')}
      action={onRetry && { label: translate('Universal-Error-Retry'), onPress: () => onRetry() }}
    />
  );
}
