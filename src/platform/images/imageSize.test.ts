// The extension selects the module for phones. Without it, tests import the one for browsers.
const { getImageSize } = jest.requireActual<typeof import('./imageSize')>('./imageSize.ts');

const mockGetSize = jest.fn();
jest.mock('react-native', () => ({ Platform: { OS: 'ios' }, Image: { getSize: () => mockGetSize() } }));
jest.mock('expo-image', () => ({ Image: { loadAsync: () => Promise.reject(new Error('Blacklisted')) } }));

test('an iPhone measures an image whose URL has led to a web page before, but not the web page', async () => {
  mockGetSize.mockResolvedValueOnce({ width: 4, height: 3 }).mockResolvedValueOnce({ width: 0, height: 0 });
  expect(await getImageSize('https://a.b/plan')).toEqual({ width: 4, height: 3 });
  await expect(getImageSize('https://a.b/plan')).rejects.toThrow('Blacklisted');
});
