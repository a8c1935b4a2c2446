import { type StyleProp, View, type ViewStyle } from 'react-native';
import { withScheme } from '../links/openLink';
import { useExclusivePlayback } from '../video/useExclusivePlayback';
import { EmbeddedPlayer } from './EmbeddedPlayer';
import { getEmbedUrl } from './videoUrls';

interface Props {
  /** The URL of a video's page on YouTube, Wistia or Vimeo, or of any other web page. */
  src: string;
  isTablet?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Fills its parent with a video, which plays at once. */
export function VideoScreenView({ src, isTablet, style }: Props) {
  // Stops other players. No other player can start while this one is open, so it needs no handler to stop it.
  useExclusivePlayback(true, () => undefined);
  return (
    <View style={[{ flex: 1, alignSelf: 'stretch' }, style]}>
      <EmbeddedPlayer autoplay url={getEmbedUrl(withScheme(src))} layout={isTablet ? 'filling' : 'phone'} />
    </View>
  );
}
