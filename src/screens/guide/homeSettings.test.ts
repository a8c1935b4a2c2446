import { readHomeSettings } from './homeSettings';

test('a card drops only those fields that have the wrong type', () => {
  const card = { id: 'a', name: { text: 'Film' }, url: 7, linkText: 'Watch', displayOnHome: true };
  const scheduledCards = {
    videos: { a: card, b: null },
    linkGalleries: { c: { id: 'c', associatedLinks: 'a' } },
    quickLinksSettings: [{ id: 'speakers', name: ['Speakers'], icon: 'mic' }],
  };
  const { otherCards, quickLinks } = readHomeSettings(JSON.parse(JSON.stringify({ scheduledCards })));
  expect(otherCards.videos).toEqual({ a: { id: 'a', linkText: 'Watch', displayOnHome: true } });
  expect(otherCards.linkGalleries).toEqual({ c: { id: 'c', associatedLinks: [] } });
  expect(quickLinks).toEqual([{ id: 'speakers', icon: 'mic' }]);
});
