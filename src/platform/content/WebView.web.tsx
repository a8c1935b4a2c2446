import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { randomUUID } from '../cryptography/randomUUID';
import type { WebViewProps } from './WebViewProps';

/** A page that the browser lets the app read, or the address of one that only a frame may show. */
interface Page {
  url: string;
  html?: string;
  /** Goes with its messages: a page that the frame turns to by itself doesn't know it. */
  key: string;
}

/** Gives a page what a phone's web view gives it, and its links to the app, which decides about them. */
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

/** A frame. Only pages of servers that let the app read them can take headers, send messages or fail. */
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
    onResponse();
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
      // Either nobody answers, or the server lets no other page read its answer.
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: callers build the headers anew at each render
  useEffect(() => {
    open(uri, headers);
    // The browser would hold back the next request for the address until this one has ended.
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
          // The app's own storage stays out of the pages' reach.
          sandbox="allow-scripts allow-forms allow-popups"
          {...(page.html === undefined
            ? { src: page.url }
            : { srcDoc: createBridge(page, injectedScript) + page.html })}
          onLoad={() => onLoad(page)}
          // Pages take white for granted, which a phone's web view gives them.
          style={{ border: 0, width: '100%', height: '100%', background: 'white' }}
        />
      )}
    </View>
  );
}
