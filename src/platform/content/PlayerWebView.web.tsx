import { View } from 'react-native';
import type { PlayerWebViewProps } from './PlayerWebViewProps';

export function PlayerWebView({ html, style }: PlayerWebViewProps) {
  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        title="Video"
        srcDoc={html}
        // Players need `allow-same-origin` for the storage of their own origin. No flag lets them navigate the app's
        // page away.
        sandbox="allow-scripts allow-same-origin allow-popups allow-presentation"
        allow="accelerometer *; autoplay *; encrypted-media *; fullscreen *; gyroscope *; picture-in-picture *"
        style={{ border: 0, flex: 1 }}
      />
    </View>
  );
}
