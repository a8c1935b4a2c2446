import { useEffect, useRef, useState } from 'react';
import type { CustomCard } from './customCards';
import { getThumbnail, type Preview } from './previews';

/**
 * Returns a key of everything from which the preview is made, so that a card with a new URL never shows its old
 * preview.
 */
const toKey = (card: CustomCard) => JSON.stringify([card.id, card.url, getThumbnail(card)]);

/** Searches once for the preview of each card. Returns a function that looks up the previews found so far. */
export function usePreviews(cards: readonly CustomCard[], search: (card: CustomCard) => Promise<Preview>) {
  const [found, setFound] = useState<Record<string, Preview>>({});
  const searched = useRef(new Set<string>());

  useEffect(() => {
    for (const card of cards) {
      const key = toKey(card);
      if (getThumbnail(card) || searched.current.has(key)) continue;
      searched.current.add(key);
      search(card).then((preview) => setFound((others) => ({ ...others, [key]: preview })));
    }
  });

  return (card: CustomCard): Preview => found[toKey(card)] ?? { previewImageUrl: getThumbnail(card) };
}
