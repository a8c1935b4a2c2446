import { createPlayerHtml } from './playerHtml';

test('a URL can’t add elements to the page of the player', () => {
  const html = createPlayerHtml('https://a.b/"></iframe><script>alert(1)</script>', 'phone');
  expect(html).toContain('src="https://a.b/&#34;&#62;');
  expect(html).not.toContain('<script');
});
