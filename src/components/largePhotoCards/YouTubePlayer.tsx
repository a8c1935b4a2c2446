import { View } from 'react-native';
import { deviceInfo } from '@/platform/deviceInfo';
import { useStylesContext } from '@/theme';
import { useAppState } from '../device/useAppState';
import { SimpleWebView } from '../webView/SimpleWebView';

/** The player refuses to play for an app that doesn't name itself. */
const HEADERS = { Referer: `https://${deviceInfo.bundleId}` };

/** Is taken away while the app isn't in front, so that no sound goes on. */
export function YouTubePlayer({ videoID }: { videoID: string }) {
  const { image } = useStylesContext().styles.cards.videoPhotoCard;
  const { isActive } = useAppState();
  return (
    <View style={image}>
      {isActive && (
        <SimpleWebView
          uri={`https://www.youtube.com/embed/${encodeURIComponent(videoID)}?playsinline=1`}
          headers={HEADERS}
          allowsInlineMediaPlayback
        />
      )}
    </View>
  );
}
