import { getImageFromUrl } from './linkPreviews';

const PAGE = 'https://example.org/news/today';

const respondWith = (body: string, type = 'text/html; charset=utf-8') =>
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response(body, { headers: { 'Content-Type': type } }));

afterEach(() => jest.restoreAllMocks());

test.each([
  [
    '<meta itemprop="image" content="https://a.org/1.png"><meta property="og:image" content="2.png">',
    'https://a.org/1.png',
  ],
  [
    '<meta property="og:image" content=""><meta property="og:image" content="/2.png?a&amp;b">',
    'https://example.org/2.png?a&b',
  ],
  ['<meta property="og:image" content="//cdn.org/3.png">', 'https://cdn.org/3.png'],
  ['<meta property="og:image" content="file:///secret.png">', ''],
  ['<p>Nothing', ''],
])('the preview of %s is %j', async (html, expected) => {
  respondWith(html);
  expect(await getImageFromUrl(html, PAGE)).toBe(expected);
});

test('only HTML is downloaded', async () => {
  const fetch = respondWith('<meta property="og:image" content="1.png">', 'application/pdf');
  expect(await getImageFromUrl('film', PAGE)).toBe('');
  expect(fetch.mock.lastCall?.[1]?.signal?.aborted).toBe(true);
});

test("a card's page is fetched only once, and only if it has a web URL", async () => {
  const fetch = respondWith('<meta property="og:image" content="1.png">');
  await getImageFromUrl('card', PAGE);
  await getImageFromUrl('card', PAGE);
  expect(await getImageFromUrl('card', 'file:///etc/passwd')).toBe('');
  expect(fetch).toHaveBeenCalledTimes(1);
});
