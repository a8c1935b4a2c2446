import { drawings } from '../images/drawings.generated';
import { BaseSticker, type StickerLook } from './BaseSticker';

const stickers = {
  arrow: drawings['arrow-fat-up'],
  bee: drawings['bug-beetle'],
  birb: drawings.bird,
  booth: drawings.storefront,
  calendar: drawings['calendar-star'],
  cup: drawings.trophy,
  foamfinger: drawings['hand-pointing'],
  game: drawings['game-controller'],
  graduation: drawings['graduation-cap'],
  handshake: drawings.handshake,
  happyface: drawings.smiley,
  location: drawings['map-pin'],
  magnifyingglass: drawings['magnifying-glass'],
  megaphone: drawings.megaphone,
  survey: drawings['clipboard-text'],
  thumbsup: drawings['thumbs-up'],
};

export type StickerName = keyof typeof stickers;

interface Props extends StickerLook {
  /** Any name that no sticker has shows the arrow. */
  stickerName?: string;
}

const isStickerName = (name: string): name is StickerName => Object.hasOwn(stickers, name);

/** An illustration of the event's game. */
export function Sticker({ stickerName = '', testID = 'sticker', ...look }: Props) {
  const { inside, lines } = stickers[isStickerName(stickerName) ? stickerName : 'arrow'];
  return (
    <BaseSticker
      {...look}
      background={{ path: inside + lines, border: 24 }}
      accent={{ path: inside, border: 4 }}
      foreground={{ path: lines }}
      testID={`${testID}-${stickerName}`}
    />
  );
}
