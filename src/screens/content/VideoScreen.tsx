/*
 * Hands the url from the navigation parameters, or an empty string if there is none, to the video
 * view below the header, with a black background only for web URLs.
 */
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { VideoScreenView } from '@/components/videoSites/VideoScreenView';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { isWebUrl } from '@/services/urls/webUrls';

export function VideoScreen() {
  const { url = '' } = useNavigationParams('Video');
  return (
    <AnimatedScreen>
      {(bindings) => (
        <BelowHeader {...bindings}>
          <VideoScreenView src={url} style={isWebUrl(url) && { backgroundColor: 'black' }} />
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}
