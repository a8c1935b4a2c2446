import { Gallery, useMessageContext } from 'stream-chat-expo';
import { useOpenPhoto } from '@/components/headers/useOpenPhoto';
import { isAcceptedImage } from './chatPictures';

/** The pictures of a message that the app accepts. They open as all photos of the app do. */
export function CustomGallery() {
  const { images } = useMessageContext();
  const openPhoto = useOpenPhoto();
  const accepted = images.filter(isAcceptedImage);
  if (accepted.length === 0) return null;
  return (
    <Gallery
      images={accepted}
      videos={[]}
      onPress={(press) => {
        const imageUri = press.emitter === 'gallery' && press.additionalInfo?.thumbnail?.url;
        if (imageUri) openPhoto({ imageUri });
      }}
    />
  );
}
