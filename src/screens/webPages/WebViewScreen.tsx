/*
 * Shows the page whose address and title come from the navigation parameters, or an error in its
 * place.
 */
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { SimpleWebView } from '@/components/webView/SimpleWebView';
import { WebViewError } from '@/components/webView/WebViewError';
import { useNavigationParams } from '@/navigation/useNavigationParams';

/** A page of the web under its title. */
export function WebViewScreen() {
  // A missing `url` becomes an empty string, which fails the test for http or https below and so
  // leads to the error view.
  const { url = '', title } = useNavigationParams('PrivacyWebView');
  return (
    <AnimatedScreen title={title}>
      {({ headerHeight }) => (
        <BelowHeader headerHeight={headerHeight}>
          {/^https?:\/\//i.test(url) ? <SimpleWebView uri={url} /> : <WebViewError />}
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}
