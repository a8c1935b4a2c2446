import { useMessageContext } from 'stream-chat-expo';
import { useOpenPhoto } from '@/components/headers/useOpenPhoto';
import { PagedGallery } from '@/shared/messaging/streamChatPatches/PagedGallery';
import { isAcceptedImage } from './chatImages';

/**
 * The pictures of a message, except those that the app doesn't accept. Tapping one opens it like any other photo of the
 * app.
 */
export function CustomGallery() {
  const { images } = useMessageContext();
  const openPhoto = useOpenPhoto();
  return (
    <PagedGallery
      images={images.filter(isAcceptedImage)}
      onPress={(press) => {
        const imageUri = press.emitter === 'gallery' && press.additionalInfo?.thumbnail?.url;
        if (imageUri) openPhoto({ imageUri });
      }}
    />
  );
}
