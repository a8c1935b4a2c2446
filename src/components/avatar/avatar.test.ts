import { createTranslate } from '@/localization/translate';
import { getImageUrlWithResizing } from './getImageUrlWithResizing';
import { getInitials } from './getInitials';

test.each([
  ['https://pictures.example/ada.png', 'https://pictures.example/ada.png?d=256'],
  ['http://pictures.example/ada.png?v=2', 'http://pictures.example/ada.png?v=2&d=256'],
  ['https://pictures.example/ada.png?d=64', 'https://pictures.example/ada.png?d=64'],
  ['file:///photos/ada.png', 'file:///photos/ada.png'],
  ['photos/ada lovelace.png', 'photos/ada lovelace.png'],
  [undefined, undefined],
])('asks for %s as %s', (address, requested) => {
  expect(getImageUrlWithResizing(address)).toBe(requested);
});

test.each([
  [{ firstName: 'ada', lastName: 'Lovelace' }, 'AL'],
  [{ firstName: 'ada' }, 'A'],
  [{ firstName: '𝒜da', lastName: '' }, '𝒜'],
  [null, ''],
])('writes the initials of %j', (person, initials) => {
  expect(getInitials(person, createTranslate('en-US', {}))).toBe(initials);
});
