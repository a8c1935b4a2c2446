import { WebView } from 'react-native-webview';
import { deviceInfo } from '../device/deviceInfo';
import type { PlayerPageProps } from './playerPageProps';

export function PlayerPage({ html, autoplay, onOpenWindow, style }: PlayerPageProps) {
  return (
    <WebView
      // YouTube refuses to play for a page that doesn't name its app.
      source={{ html, baseUrl: `https://${deviceInfo.bundleId}` }}
      originWhitelist={['*']}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={!autoplay}
      scrollEnabled={false}
      onOpenWindow={({ nativeEvent }) => onOpenWindow(nativeEvent.targetUrl)}
      containerStyle={style}
      style={{ backgroundColor: 'transparent' }}
    />
  );
}
