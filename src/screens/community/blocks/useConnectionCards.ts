import { useState } from 'react';

const MAX_CARDS = 6;

/**
 * Returns the cards of a carousel. New cards are taken from the list only when none are left, so that no card moves
 * under the user's finger. If an attendee is no longer in the list, their card disappears, unless it is held.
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
    // The cards keep their order, but show the list's current data, such as names in another language.
    cards: cards.map((card) => findListed(card) ?? card),
    hold: ({ contactId }: Card) => setHeld((ids) => [...ids, contactId]),
    release,
    remove(card: Card): void {
      setCards((shown) => shown.filter(({ contactId }) => contactId !== card.contactId));
      release(card);
    },
  };
}
