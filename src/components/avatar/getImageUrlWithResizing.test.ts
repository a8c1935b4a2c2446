import { getImageUrlWithResizing } from './getImageUrlWithResizing';

test.each([
  ['https://pictures.example/ada.png', 'https://pictures.example/ada.png?d=256'],
  ['http://pictures.example/ada.png?v=2', 'http://pictures.example/ada.png?v=2&d=256'],
  ['https://pictures.example/ada.png?d=64', 'https://pictures.example/ada.png?d=64'],
  ['file:///photos/ada.png', 'file:///photos/ada.png'],
  ['photos/ada lovelace.png', 'photos/ada lovelace.png'],
  [undefined, undefined],
])('the image URL %s is requested as %s', (imageUrl, requested) => {
  expect(getImageUrlWithResizing(imageUrl)).toBe(requested);
});
