import { useLocale } from '@/localization/LocaleContext';
import { EmptyStateFull } from '../states/EmptyStateFull';

export function WebViewError() {
  const { translate } = useLocale();
  return (
    <EmptyStateFull
      title={translate('Generic-Web-Error-Header')}
      subtitle={translate('Generic-Web-Error-Body')}
      testID="webview-generic-error"
    />
  );
}
