import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { useAppState } from '../device/useAppState';
import { useExclusivePlayback } from '../video/useExclusivePlayback';
import { EmbeddedPlayer } from '../videoSites/EmbeddedPlayer';
import { getYouTubePlayerUrl } from '../videoSites/videoUrls';

/** Is taken away while the app isn't there, so that no sound goes on. It stays below the phone's notifications. */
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

/** Plays from its first press on, as far as the app can tell, and stops only by being drawn anew. */
function Film({ videoID, onStop }: { videoID: string; onStop: () => void }) {
  const [isPlaying, setIsPlaying] = useState(false);
  useExclusivePlayback(isPlaying, onStop);
  return (
    <Pressable accessible={false} onPress={() => setIsPlaying(true)} style={{ flex: 1 }}>
      <EmbeddedPlayer url={getYouTubePlayerUrl(videoID, 'playsinline=1')} layout="filling" />
    </Pressable>
  );
}
