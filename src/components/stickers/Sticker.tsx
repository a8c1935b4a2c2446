/*
 * Picks a drawing by name and stacks it on two discs, which BaseSticker then colors and sizes.
 */
import { drawings } from '../images/drawings.generated';
import { BaseSticker, type StickerOptions } from './BaseSticker';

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

interface Props extends StickerOptions {
  /** With an unknown name, the sticker shows an arrow. */
  stickerName?: string;
}

/**
 * Starts at the left edge and draws two half circles with a radius of 128, so the disc fills the
 * view box. Scaled by 0.84, the accent disc has a radius of about 107.5, which leaves a rim of
 * about 20.5.
 */
const DISC = 'M0 128a128 128 0 1 0 256 0a128 128 0 1 0-256 0';

/**
 * Checks own keys only, so that a name such as "toString" also counts as unknown.
 */
const isStickerName = (name: string): name is StickerName => Object.hasOwn(stickers, name);

/** A sticker of the event's game: a drawing on a disc with a colored rim. */
export function Sticker({ stickerName = '', testID = 'sticker', ...options }: Props) {
  const { lines } = stickers[isStickerName(stickerName) ? stickerName : 'arrow'];
  return (
    <BaseSticker
      {...options}
      background={{ path: DISC }}
      accent={{ path: DISC, scale: 0.84 }}
      foreground={{ path: lines, scale: 0.6 }}
      testID={`${testID}-${stickerName}`}
    />
  );
}
