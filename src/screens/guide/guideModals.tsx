import { useGoBack } from '@/components/headers/useGoBack';
import { Lightbox } from '@/components/overlays/Lightbox';
import { PhotoLightbox } from '@/components/overlays/PhotoLightbox';
import { VideoScreenView } from '@/components/videoSites/VideoScreenView';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { TrackView } from '@/shared/tracking/screenTime';

export function VideoModal({ url }: { url: string }) {
  const goBack = useGoBack();
  return (
    <Lightbox onDismiss={goBack}>
      <VideoScreenView src={url} isTablet={deviceInfo.isTablet} />
    </Lightbox>
  );
}

export function VenueMapModal({ imageUri }: { imageUri: string }) {
  const goBack = useGoBack();
  return (
    <TrackView fact={{ id: 'event_guide_venue_map_viewed' }}>
      <PhotoLightbox imageUri={imageUri} showCloseButton onDismiss={goBack} />
    </TrackView>
  );
}
