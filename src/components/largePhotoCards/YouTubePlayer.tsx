import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { useAppState } from '../device/useAppState';
import { useExclusivePlayback } from '../video/useExclusivePlayback';
import { EmbeddedPlayer } from '../videoSites/EmbeddedPlayer';
import { getYouTubePlayerUrl } from '../videoSites/videoUrls';

/**
 * Embeds a YouTube video. The player unmounts while the app is in the background, since its sound would go on. It stays
 * mounted while the app is merely inactive, such as below the phone's notifications.
 */
export function YouTubePlayer({ videoID }: { videoID: string }) {
  const { image } = useStylesContext().styles.cards.videoPhotoCard;
  const [isAway, setIsAway] = useState(false);
  const [drawing, setDrawing] = useState(0);
  useAppState({ onStateUpdate: (state) => setIsAway(state === 'background') });
  return (
    <View style={[image, { backgroundColor: 'black' }]}>
      {!isAway && <Film key={drawing} videoID={videoID} onStop={() => setDrawing(drawing + 1)} />}
    </View>
  );
}

/**
 * The embedded player. The app can't see whether the video plays, so it counts as playing from the first press on. The
 * video only stops if the component mounts again, which `onStop` must cause.
 */
function Film({ videoID, onStop }: { videoID: string; onStop: () => void }) {
  const [isPlaying, setIsPlaying] = useState(false);
  useExclusivePlayback(isPlaying, onStop);
  return (
    <Pressable accessible={false} onPress={() => setIsPlaying(true)} style={{ flex: 1 }}>
      <EmbeddedPlayer url={getYouTubePlayerUrl(videoID, 'playsinline=1')} layout="filling" />
    </Pressable>
  );
}
