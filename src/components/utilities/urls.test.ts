import { stripUrlScheme, uriReference } from './urls';

test.each([
  ['https://www.Tidewater.ORG/labs?x=1', 'tidewater.org'],
  ['https://www.www.tidewater.org', 'www.tidewater.org'],
  ['tidewater labs', 'tidewater labs'],
  [undefined, ''],
])('the host of %s is "%s"', (url, site) => {
  expect(stripUrlScheme(url)).toBe(site);
});

test('a URI is split into its scheme, host, path, query and fragment', () => {
  const parts = uriReference.exec('https://tidewater.org/watch?v=abc&t=1#start') ?? [];
  expect([2, 4, 5, 7, 9].map((group) => parts[group])).toEqual([
    'https',
    'tidewater.org',
    '/watch',
    'v=abc&t=1',
    'start',
  ]);
});
