import { act, renderHook } from '@testing-library/react-native';
import { findFile, storeDownload } from '@/platform/storage/documentsFolder';
import { downloadFloorPlanImage, useFloorPlanImage } from './floorPlanImages';

jest.mock('@/platform/storage/documentsFolder', () => ({ findFile: jest.fn(), storeDownload: jest.fn() }));
jest.mock('@/database/eventContext', () => ({ useEventContext: () => ({ eventId: 'forum' }) }));

const store = jest.mocked(storeDownload);

beforeEach(() => {
  jest.mocked(findFile).mockResolvedValue(null);
  store.mockReset().mockResolvedValue('file:///copy');
});

test('simultaneous requests share a download, and a later request retries a failed one', async () => {
  const ask = () => downloadFloorPlanImage('a b', 'https://plan');
  store.mockRejectedValueOnce(new Error('Offline'));
  expect(await Promise.all([ask(), ask()])).toEqual(['https://plan', 'https://plan']);
  expect(await ask()).toBe('file:///copy');
  expect(store.mock.calls[1]?.[1]).toEqual(['a%20b', 'floorplans', expect.stringMatching(/^[\da-f]{64}$/)]);
});

test.each(['', '..', 'a/b'])('no image is stored for the invalid event id "%s"', async (eventId) => {
  expect(await downloadFloorPlanImage(eventId, 'https://plan')).toBe('https://plan');
  expect(store).not.toHaveBeenCalled();
});

test('a slow image never replaces the one that was requested after it', async () => {
  let finishSlow = (_url: string) => {};
  const slow = new Promise<string>((resolve) => {
    finishSlow = resolve;
  });
  store.mockImplementation(async (url) => (url === 'slow' ? slow : `file:///${url}`));
  const { result, rerender } = renderHook(useFloorPlanImage, { initialProps: 'first' });
  await act(async () => undefined);
  rerender('slow');
  expect(result.current).toBeUndefined();
  rerender('last');
  await act(async () => undefined);
  await act(async () => finishSlow('file:///slow'));
  expect(result.current).toBe('file:///last');
});
