import { checkForTranslation } from './eventLocales';

test('translations are needed only if the event has several languages, and not for its default one', () => {
  const english = { cultureCode: 'en-US', isDefault: true };
  const german = { cultureCode: 'de-DE', isDefault: false };
  expect(checkForTranslation('de-DE', [english])).toBe(true);
  expect(checkForTranslation('en-US', [english, german])).toBe(true);
  expect(checkForTranslation('de-DE', [english, german])).toBe(false);
});
