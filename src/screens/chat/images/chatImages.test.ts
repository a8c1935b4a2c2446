import { getFilename, isAcceptedImage } from './chatImages';

test.each([
  ['cat.png', 'file:///tmp/1.jpg', /^cat\.png$/],
  ['cat.HEIC', 'file:///tmp/1.jpg', /^1\.jpg$/],
  [undefined, 'content:', /^[\da-f-]{36}\.jpg$/],
])('the picture %s at %s is uploaded as %s', (name, uri, expected) => {
  expect(getFilename(name, uri)).toMatch(expected);
});

test.each([
  ['image', 'https://cdn.example/a.PNG?size=2', true],
  ['image', 'http://cdn.example/a.png', false],
  ['image', 'https://cdn.example/a.svg', false],
  ['image', 'a.png', false],
  ['file', 'https://cdn.example/a.png', false],
])('an attachment of the type %s at %s is shown: %s', (type, image_url, isShown) => {
  expect(isAcceptedImage({ type, image_url })).toBe(isShown);
});
