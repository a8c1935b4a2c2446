import { useEffect, useRef, useState } from 'react';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { SimpleWebView } from '@/components/webView/SimpleWebView';
import { WebViewError } from '@/components/webView/WebViewError';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import type { WebViewHandle } from '@/platform/content/WebViewProps';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { Logger } from '@/services/logging/logger';
import { PdfDocument } from './PdfDocument';

const APP_USER_AGENT = 'ZoziraEventsApp';

const logger = new Logger('WebView');

/** The app's own browser, for one address. */
export function WebView() {
  const { url = '', title } = useNavigationParams('WebView', 'PrivacyWebView');
  // Only the web view of iOS shows such documents.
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

/** A site that sends Android's browser on to an app is asked once more, by a name that it doesn't know. */
function Page({ url }: { url: string }) {
  const webView = useRef<WebViewHandle>(null);
  const [userAgent, setUserAgent] = useState<string>();
  useEffect(() => {
    if (userAgent) webView.current?.reload();
  }, [userAgent]);

  function allows(request: { url: string }) {
    const leadsToApp = operatingSystem === 'android' && request.url.startsWith('intent://');
    if (leadsToApp) setUserAgent(APP_USER_AGENT);
    return !leadsToApp;
  }

  return (
    <SimpleWebView ref={webView} uri={url} userAgent={userAgent} onShouldStartLoadWithRequest={allows} />
  );
}
