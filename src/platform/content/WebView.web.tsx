import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { randomUUID } from '../cryptography/randomUUID';
import type { WebViewProps } from './WebViewProps';

/**
 * Page to show. `html` is undefined if the app may not read the page (CORS) or if it is no HTML: then the frame loads
 * the URL itself.
 */
interface Page {
  url: string;
  html?: string;
  /**
   * Random key that the page's messages have to contain. Pages to which the frame navigates by itself don't know it, so
   * their messages are ignored.
   */
  key: string;
}

/**
 * Returns the markup that makes a page behave as in the web view of a phone: it can send messages, and runs the
 * injected script. Clicks on links are sent to the app, which decides whether to open them.
 */
const createBridge = ({ url, key }: Page, script = '') => `<base href="${url.replaceAll('"', '%22')}"><script>
  window.ReactNativeWebView = { postMessage: (data) => parent.postMessage({ key: '${key}', data: String(data) }, '*') };
  addEventListener('click', (event) => {
    const link = event.target.closest('a[href]');
    if (!link || link.target === '_blank' || event.defaultPrevented) return;
    event.preventDefault();
    parent.postMessage({ key: '${key}', link: link.href }, '*');
  });
  addEventListener('load', () => { ${script} });
</script>`;

/**
 * Shows a page in an `<iframe>`. Request headers, messages and HTTP errors only work for pages that the app may read
 * (CORS).
 */
export function WebView({
  uri,
  headers,
  injectedScript,
  onShouldStartLoadWithRequest = () => true,
  onResponse,
  onLoad,
  onError,
  onHttpError,
  onMessage,
  style,
  testID,
  ref,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [page, setPage] = useState<Page>();
  const request = useRef<AbortController>(undefined);

  function show(next: Omit<Page, 'key'>) {
    onResponse(next);
    setPage({ ...next, key: randomUUID() });
  }

  const open = useEffectEvent(async (url: string, requestHeaders?: WebViewProps['headers']) => {
    if (!onShouldStartLoadWithRequest({ url })) return;
    request.current?.abort();
    request.current = new AbortController();
    const { signal } = request.current;
    try {
      const response = await fetch(url, { headers: requestHeaders, signal });
      if (response.redirected && !onShouldStartLoadWithRequest({ url: response.url })) return;
      if (!response.ok) onHttpError({ statusCode: response.status, description: response.statusText });
      const isHtml = response.headers.get('Content-Type')?.startsWith('text/html');
      show({ url: response.url, html: isHtml ? await response.text() : undefined });
    } catch {
      // Either the server can't be reached, or the app may not read its response (CORS). A request with `no-cors` only
      // fails in the first case.
      fetch(url, { mode: 'no-cors', signal }).then(
        () => show({ url }),
        (error: Error) => signal.aborted || onError({ code: -1, description: error.message }),
      );
    }
  });

  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    if (!page || source !== frame.current?.contentWindow || data?.key !== page.key) return;
    if (typeof data.link === 'string') open(data.link);
    if (typeof data.data === 'string') onMessage?.({ data: data.data, url: page.url });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: callers create a new headers object at each render
  useEffect(() => {
    open(uri, headers);
    // Cancels the request, because browsers delay another one for the same URL until the first has ended.
    return () => request.current?.abort();
  }, [uri]);

  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  useImperativeHandle(ref, () => ({ reload: () => open(page?.url ?? uri, headers) }));

  return (
    <View style={[{ flex: 1 }, style]} testID={testID}>
      {page && (
        <iframe
          key={page.key}
          ref={frame}
          title={page.url}
          // Without `allow-same-origin`, pages can't access the app's storage.
          sandbox="allow-scripts allow-forms allow-popups"
          {...(page.html === undefined
            ? { src: page.url }
            : { srcDoc: createBridge(page, injectedScript) + page.html })}
          onLoad={() => onLoad(page)}
          // Pages expect a white background, which the web views of phones have.
          style={{ border: 0, width: '100%', height: '100%', background: 'white' }}
        />
      )}
    </View>
  );
}
