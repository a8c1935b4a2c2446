import { checkForTranslation } from './eventLocales';

test('texts are looked up only for a language that is not the default of several', () => {
  const english = { cultureCode: 'en-US', isDefault: true };
  const german = { cultureCode: 'de-DE', isDefault: false };
  expect(checkForTranslation('de-DE', [english])).toBe(true);
  expect(checkForTranslation('en-US', [english, german])).toBe(true);
  expect(checkForTranslation('de-DE', [english, german])).toBe(false);
});
