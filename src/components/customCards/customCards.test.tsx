import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { type CustomCard, findCard, generateLinkAnalytics } from './customCards';
import { type CustomCardsProps, LinkSection } from './LinkSection';

jest.mock('../device/useAppState', () => ({ useAppState: () => ({ isActive: true }) }));

const card = (id: string, more?: Partial<CustomCard>): CustomCard => ({
  id,
  name: `Above ${id}`,
  linkText: `Card ${id}`,
  url: `https://www.${id}.example/page`,
  type: 'web',
  displayOnHome: true,
  ...more,
});
const byId = (...cards: CustomCard[]) => Object.fromEntries(cards.map((one) => [one.id, one]));

function show(id: string, maps: Partial<CustomCardsProps>) {
  const handlers = {
    onLinkCardPressed: jest.fn(),
    onVideoCardPressed: jest.fn(),
    getImageFromUrl: jest.fn(async (_id: string, url: string) => `${url}.png`),
  };
  renderWithTheme(<LinkSection id={id} {...handlers} {...maps} />);
  return handlers;
}

test.each([
  [{ type: 'Dynamic' }, { linkType: 'Dynamic', targetType: 'dynamicLink', targetName: 'u' }],
  [{ type: 'WEB' }, { linkType: 'External', targetType: 'EXTERNAL_URL', targetName: 'u' }],
  [{ type: undefined }, { linkType: 'Internal', targetType: 'PLEXA_PAGE', targetName: 't' }],
  [{ targetType: 'VIRTUAL_BOOTH' }, { linkType: 'External', targetType: 'VIRTUAL_BOOTH', targetName: 't' }],
])('analytics report a link with %j as %j', (link, expected) => {
  expect(generateLinkAnalytics(card('a', { url: 'u', targetName: 't', ...link }))).toMatchObject(expected);
});

test('links that the app can’t open are removed, and a gallery with one remaining link becomes a single card', () => {
  const maps = {
    links: byId(card('a', { targetType: 'FEES' }), card('b', { targetType: 'FAQ' }), card('c')),
    linkGalleries: byId(card('all', { associatedLinks: ['a', 'b', 'c'] })),
  };
  expect(findCard('a', maps)).toBeUndefined();
  expect(findCard('all', maps)).toMatchObject({
    variant: 'onlyOfGallery',
    card: { id: 'c', name: 'Above all' },
  });
});

test('a link whose picture fails to load has a small card that can be pressed', async () => {
  const getImageFromUrl = jest.fn().mockRejectedValue(new Error('offline'));
  const { onLinkCardPressed } = show('a', { links: byId(card('a')), getImageFromUrl });
  await act(async () => undefined);
  fireEvent.press(screen.getByTestId('single-link-photocard'));
  expect(onLinkCardPressed).toHaveBeenCalledWith(
    expect.objectContaining({ isSingle: true, name: 'Above a' }),
  );
  expect(getImageFromUrl).toHaveBeenCalledTimes(1);
});

test('a gallery loads two pictures at first, and the others when the user scrolls', async () => {
  const ids = ['a', 'b', 'c', 'd'];
  const { getImageFromUrl } = show('all', {
    links: byId(...ids.map((id) => card(id))),
    linkGalleries: byId(card('all', { associatedLinks: ids })),
  });
  await act(async () => undefined);
  expect(getImageFromUrl).toHaveBeenCalledTimes(2);
  await act(async () => fireEvent(screen.getByText('Card a'), 'viewableFocusChanged', [1]));
  expect(getImageFromUrl.mock.calls.map(([id]) => id)).toEqual(ids);
});

test('on iOS, a YouTube video is shown in its player, and its text opens the page', async () => {
  const { onLinkCardPressed } = show('v', { videos: byId(card('v', { url: 'https://youtu.be/abc' })) });
  fireEvent.press(await screen.findByTestId('single-video-largephotocard-v-text-section'));
  expect(onLinkCardPressed).toHaveBeenCalledWith(expect.objectContaining({ cardType: 'Video', type: 'WEB' }));
  expect(JSON.stringify(screen.toJSON())).toContain('https://www.youtube.com/embed/abc?playsinline=1');
});
