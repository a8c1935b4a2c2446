/*
 * Fills `EmptyStateInline` with a lock, translated texts and a button that calls `onLoginPressed`.
 * An empty `subtitle` counts as missing, so the general instruction appears in its place.
 */
import { useLocale } from '@/localization/LocaleContext';
import { EmptyStateInline } from '../states/EmptyStateInline';

/** Replaces content that requires a login. */
export function LoginCard({ onLoginPressed, subtitle }: { onLoginPressed: () => void; subtitle?: string }) {
  const { translate } = useLocale();
  return (
    <EmptyStateInline
      iconName="lock_medium"
      title={translate('Universal-Login-Title')}
      subtitle={subtitle || translate('Universal-Login-Instructional')}
      action={{ label: translate('Universal-Login-Button'), onPress: onLoginPressed }}
      testID="login-card"
    />
  );
}
