import { useState } from 'react';

const MAX_CARDS = 6;

/**
 * The cards of a carousel. They are taken from the list whenever none are left, so that they don't move under
 * the user's finger. Whoever leaves the list loses their card, unless it is held.
 */
export function useConnectionCards<Card extends { contactId: string }>(list: readonly Card[]) {
  const [cards, setCards] = useState<readonly Card[]>([]);
  const [held, setHeld] = useState<readonly string[]>([]);

  const findListed = (card: Card) => list.find(({ contactId }) => contactId === card.contactId);
  const kept = cards.filter((card) => held.includes(card.contactId) || findListed(card));
  if (kept.length < cards.length) setCards(kept);
  else if (cards.length === 0 && list.length > 0) setCards(list.slice(0, MAX_CARDS));

  const release = ({ contactId }: Card) => setHeld((ids) => ids.filter((id) => id !== contactId));
  return {
    // They keep their places, but say what the list now says, as in another language.
    cards: cards.map((card) => findListed(card) ?? card),
    hold: ({ contactId }: Card) => setHeld((ids) => [...ids, contactId]),
    release,
    remove(card: Card): void {
      setCards((shown) => shown.filter(({ contactId }) => contactId !== card.contactId));
      release(card);
    },
  };
}
