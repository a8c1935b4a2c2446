// Patch for stream-chat-expo 9. Its `Gallery` shows four pictures at most, and only the number of the others. It also
// keeps an old `onLongPress`, since its `memo` doesn't compare functions. Remove when `Gallery` shows all pictures and
// calls the latest function.
import { type ComponentProps, useRef } from 'react';
import { Gallery, useMessageContext } from 'stream-chat-expo';

type Props = Required<Pick<ComponentProps<typeof Gallery>, 'images' | 'onPress'>>;

/** Number of pictures that one `Gallery` shows. */
const GALLERY_SIZE = 4;

export function PagedGallery({ images, onPress }: Props) {
  const { onLongPress } = useMessageContext();
  // `Gallery` may keep the function of its first render, which has the message as it was while it was being sent.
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
