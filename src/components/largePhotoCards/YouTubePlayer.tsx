import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { useAppState } from '../device/useAppState';
import { EmbeddedPlayer } from '../videoSites/EmbeddedPlayer';
import { getYouTubePlayer } from '../videoSites/videoAddresses';

/** Is taken away while the app isn't in front, so that no sound goes on. */
export function YouTubePlayer({ videoID }: { videoID: string }) {
  const { image } = useStylesContext().styles.cards.videoPhotoCard;
  const { isActive } = useAppState();
  return (
    <View style={[image, { backgroundColor: 'black' }]}>
      {isActive && <EmbeddedPlayer address={getYouTubePlayer(videoID, 'playsinline=1')} layout="filling" />}
    </View>
  );
}
