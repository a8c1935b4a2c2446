import { useGoBack } from '@/components/headers/useGoBack';
import { Lightbox } from '@/components/overlays/Lightbox';
import { PhotoLightbox } from '@/components/overlays/PhotoLightbox';
import { VideoScreenView } from '@/components/videoSites/VideoScreenView';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { TrackView } from '@/shared/tracking/screenTime';

export function VideoModal({ url }: { url: string }) {
  return (
    <Lightbox onDismiss={useGoBack()}>
      <VideoScreenView src={url} isTablet={deviceInfo.isTablet} />
    </Lightbox>
  );
}

export function VenueMapModal({ imageUri }: { imageUri: string }) {
  return (
    <TrackView fact={{ id: 'event_guide_venue_map_viewed' }}>
      <PhotoLightbox imageUri={imageUri} showCloseButton onDismiss={useGoBack()} />
    </TrackView>
  );
}
