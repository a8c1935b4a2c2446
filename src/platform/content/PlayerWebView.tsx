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
      // YouTube only plays videos in pages that identify their app, which the base URL does.
      source={{ html, baseUrl: `https://${deviceInfo.bundleId}` }}
      originWhitelist={['*']}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={!autoplay}
      scrollEnabled={false}
      // When memory is low, the system ends the page's process. iOS can't reload a page that has no URL of its own, so
      // the view is mounted again.
      onContentProcessDidTerminate={remount}
      onRenderProcessGone={remount}
      onOpenWindow={({ nativeEvent }) => onOpenWindow(nativeEvent.targetUrl)}
      containerStyle={style}
      style={{ backgroundColor: 'transparent' }}
    />
  );
}
