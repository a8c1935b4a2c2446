import { useRef } from 'react';
import { Gallery, useMessageContext } from 'stream-chat-expo';
import { useOpenPhoto } from '@/components/headers/useOpenPhoto';
import { isAcceptedImage } from './chatImages';

/** Of more pictures the kit's gallery only tells the number. */
const GALLERY_SIZE = 4;

/** The pictures of a message that the app accepts. They open as all photos of the app do. */
export function CustomGallery() {
  const { images, onLongPress } = useMessageContext();
  const openPhoto = useOpenPhoto();
  // The kit's gallery keeps the first function that it is given, which knows the message as it was being sent.
  const latestLongPress = useRef(onLongPress);
  latestLongPress.current = onLongPress;
  const accepted = images.filter(isAcceptedImage);
  const starts = accepted.map((_, index) => index).filter((index) => index % GALLERY_SIZE === 0);
  return starts.map((start) => (
    <Gallery
      key={start}
      images={accepted.slice(start, start + GALLERY_SIZE)}
      videos={[]}
      onLongPress={(press) => latestLongPress.current(press)}
      onPress={(press) => {
        const imageUri = press.emitter === 'gallery' && press.additionalInfo?.thumbnail?.url;
        if (imageUri) openPhoto({ imageUri });
      }}
    />
  ));
}
