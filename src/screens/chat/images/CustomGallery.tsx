import { useMessageContext } from 'stream-chat-expo';
import { useOpenPhoto } from '@/components/headers/useOpenPhoto';
import { PagedGallery } from '@/shared/messaging/streamChatPatches/PagedGallery';
import { isAcceptedImage } from './chatImages';

/** The pictures of a message that the app accepts. They open as all photos of the app do. */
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
