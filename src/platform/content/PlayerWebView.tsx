import { useState } from 'react';
import { WebView } from 'react-native-webview';
import { deviceInfo } from '../device/deviceInfo';
import type { PlayerWebViewProps } from './PlayerWebViewProps';

export function PlayerWebView({ html, autoplay, onOpenWindow, style }: PlayerWebViewProps) {
  const [mountKey, setMountKey] = useState(0);
  const remount = () => setMountKey(mountKey + 1);
  return (
    <WebView
      key={mountKey}
      // YouTube refuses to play for a page that doesn't name its app.
      source={{ html, baseUrl: `https://${deviceInfo.bundleId}` }}
      originWhitelist={['*']}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={!autoplay}
      scrollEnabled={false}
      // The system ends the page's process where memory is short, and iOS can't reload a page without an address.
      onContentProcessDidTerminate={remount}
      onRenderProcessGone={remount}
      onOpenWindow={({ nativeEvent }) => onOpenWindow(nativeEvent.targetUrl)}
      containerStyle={style}
      style={{ backgroundColor: 'transparent' }}
    />
  );
}
