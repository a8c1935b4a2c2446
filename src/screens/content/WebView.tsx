import { useEffect, useRef, useState } from 'react';
import { isFileForSafari } from '@/components/links/openLink';
import { useLeaveScreen } from '@/components/navigationHooks';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { SimpleWebView } from '@/components/webView/SimpleWebView';
import { WebViewError } from '@/components/webView/WebViewError';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import type { WebViewHandle } from '@/platform/content/WebViewProps';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { Logger } from '@/services/logging/logger';
import { openUrl } from '@/shared/links/openUrl';
import { PdfDocument } from './PdfDocument';

const APP_USER_AGENT = 'ZoziraEventsApp';

const logger = new Logger('WebView');

/** Shows a web page inside the app. */
export function WebView() {
  const { url = '', title } = useNavigationParams('WebView', 'PrivacyWebView');
  // Only the web view of iOS can show PDF documents.
  const needsPdfView = operatingSystem !== 'ios' && url.toLowerCase().endsWith('.pdf');
  return (
    <AnimatedScreen title={title}>
      {(bindings) => (
        <BelowHeader {...bindings}>
          {needsPdfView ? (
            <PdfDocument uri={url} logger={logger} failure={<WebViewError />} />
          ) : (
            <Page url={url} />
          )}
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}

/**
 * A web page. On Android, some sites redirect known browsers to an app. After such a redirect, the page is loaded again
 * with a user agent that these sites don't know.
 */
function Page({ url }: { url: string }) {
  const webView = useRef<WebViewHandle>(null);
  const [userAgent, setUserAgent] = useState<string>();
  const leaveScreen = useLeaveScreen();
  useEffect(() => {
    if (userAgent) webView.current?.reload();
  }, [userAgent]);

  function allows(request: { url: string }) {
    if (isFileForSafari(request.url)) {
      openUrl(request.url);
      return false;
    }
    const leadsToApp = operatingSystem === 'android' && request.url.startsWith('intent://');
    if (leadsToApp) setUserAgent(APP_USER_AGENT);
    return !leadsToApp;
  }

  return (
    <SimpleWebView
      ref={webView}
      uri={url}
      userAgent={userAgent}
      onShouldStartLoadWithRequest={allows}
      onNoPage={leaveScreen}
    />
  );
}
