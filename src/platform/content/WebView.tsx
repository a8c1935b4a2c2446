import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './WebViewProps';

/**
 * Loading progress above which the server has responded. iOS and Android already report about 0.1 when they have sent
 * the request.
 */
const REQUEST_SENT_PROGRESS = 0.11;

/** How long after the end of a load Android may still report its page. */
const PAGE_DELAY_MS = 1000;

/**
 * Lets pages glide on after a swipe. By default, react-native-webview 13 stops them on iOS as soon as the finger lifts.
 * The name "normal" instead of the number would crash the app on Android.
 */
const NORMAL_DECELERATION_RATE = 0.998;

export function WebView({
  uri,
  headers,
  injectedScript,
  onResponse,
  onLoad,
  onError,
  onHttpError,
  onMessage,
  onFile,
  onNoPage,
  ref,
  ...others
}: WebViewProps) {
  const webView = useRef<NativeWebView>(null);
  const [mountKey, setMountKey] = useState(0);
  const hasPage = useRef(false);
  const endTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(endTimer.current), []);
  useImperativeHandle(ref, () => ({ reload: () => webView.current?.reload() }), []);
  return (
    <NativeWebView
      key={mountKey}
      ref={webView}
      source={{ uri, headers }}
      injectedJavaScript={injectedScript}
      decelerationRate={NORMAL_DECELERATION_RATE}
      // Android calls this when a page appears, but iOS before it has sent the request.
      onLoadStart={() => {
        hasPage.current = true;
      }}
      onLoadProgress={({ nativeEvent }) => {
        if (nativeEvent.progress > REQUEST_SENT_PROGRESS) onResponse(nativeEvent);
        clearTimeout(endTimer.current);
        if (nativeEvent.progress < 1) return;
        endTimer.current = setTimeout(() => hasPage.current || onNoPage?.(), PAGE_DELAY_MS);
      }}
      onLoad={({ nativeEvent }) => onLoad(nativeEvent)}
      onError={({ nativeEvent }) => onError(nativeEvent)}
      onHttpError={({ nativeEvent }) => onHttpError(nativeEvent)}
      // When memory is low, the system ends the page's process. iOS can then reload the page, but Android needs a new
      // view.
      onContentProcessDidTerminate={() => webView.current?.reload()}
      onRenderProcessGone={() => setMountKey(mountKey + 1)}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent))}
      onFileDownload={onFile && (({ nativeEvent }) => onFile(nativeEvent.downloadUrl))}
      {...others}
    />
  );
}
