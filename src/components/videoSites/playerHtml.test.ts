import { createPlayerHtml } from './playerHtml';

test('an address can’t leave its attribute', () => {
  const html = createPlayerHtml('https://a.b/"></iframe><script>alert(1)</script>', 'phone');
  expect(html).toContain('src="https://a.b/&#34;&#62;');
  expect(html).not.toContain('<script');
});
