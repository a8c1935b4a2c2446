import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './webViewProps';

export function WebView({
  uri,
  headers,
  injectedScript,
  onLoad,
  onError,
  onHttpError,
  onMessage,
  ref,
  ...others
}: WebViewProps) {
  const webView = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => ({ reload: () => webView.current?.reload() }), []);
  return (
    <NativeWebView
      ref={webView}
      source={{ uri, headers }}
      injectedJavaScript={injectedScript}
      onLoad={({ nativeEvent }) => onLoad(nativeEvent)}
      onError={({ nativeEvent }) => onError(nativeEvent)}
      onHttpError={({ nativeEvent }) => onHttpError(nativeEvent)}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent))}
      {...others}
    />
  );
}
