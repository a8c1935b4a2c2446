import { splitAtLinks } from './splitAtLinks';

const findLinks = (text: string) => splitAtLinks(text).filter((_, index) => index % 2);

test.each([
  ['See example.org.', ['example.org']],
  ['HTTPS://Example.org/a?b=c&d=%20#e, or www.b.de/~f', ['HTTPS://Example.org/a?b=c&d=%20#e', 'www.b.de/~f']],
  ['https://spoke-and-sons.example/shop', ['https://spoke-and-sons.example/shop']],
  ['e.g. at 10.3 p.m', []],
])('the web addresses in "%s" are found', (text, links) => expect(findLinks(text)).toEqual(links));

test('a text that is made to slow down the search for links takes less than a second', () => {
  const start = performance.now();
  splitAtLinks(`a.bc${'a'.repeat(20_000)}!${'a-'.repeat(20_000)}!${'a.'.repeat(5_000)}`);
  expect(performance.now() - start).toBeLessThan(1000);
});
