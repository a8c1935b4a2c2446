import { getCultureCode } from './texts';

test.each([
  ['en-US', 'US'],
  ['de', 'de'],
  ['zh-Hant-TW', null],
  [undefined, null],
])('the region of %s is %s', (cultureCode, region) => {
  expect(getCultureCode({ cultureCode })).toBe(region);
});
