import { type ComponentProps, useRef } from 'react';
import { Gallery, useMessageContext } from 'stream-chat-expo';

type Props = Required<Pick<ComponentProps<typeof Gallery>, 'images' | 'onPress'>>;

/** Of more pictures the kit's gallery only tells the number. */
const GALLERY_SIZE = 4;

export function PagedGallery({ images, onPress }: Props) {
  const { onLongPress } = useMessageContext();
  // The kit's gallery keeps the first function that it is given, which knows the message as it was being sent.
  const latestLongPress = useRef(onLongPress);
  latestLongPress.current = onLongPress;
  const starts = images.map((_, index) => index).filter((index) => index % GALLERY_SIZE === 0);
  return starts.map((start) => (
    <Gallery
      key={start}
      images={images.slice(start, start + GALLERY_SIZE)}
      videos={[]}
      onLongPress={(press) => latestLongPress.current(press)}
      onPress={onPress}
    />
  ));
}
