import { useState } from 'react';
import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { useAppState } from '../device/useAppState';
import { EmbeddedPlayer } from '../videoSites/EmbeddedPlayer';
import { getYouTubePlayer } from '../videoSites/videoAddresses';

/** Is taken away while the app isn't there, so that no sound goes on. It stays below the phone's notifications. */
export function YouTubePlayer({ videoID }: { videoID: string }) {
  const { image } = useStylesContext().styles.cards.videoPhotoCard;
  const [isAway, setIsAway] = useState(false);
  useAppState({ onStateUpdate: (state) => setIsAway(state === 'background') });
  return (
    <View style={[image, { backgroundColor: 'black' }]}>
      {!isAway && <EmbeddedPlayer address={getYouTubePlayer(videoID, 'playsinline=1')} layout="filling" />}
    </View>
  );
}
