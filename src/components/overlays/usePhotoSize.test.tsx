/*
 * Checks that `usePhotoSize` goes from `failed` to `known` by measuring again when the app becomes
 * active.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getImageSize } from '@/platform/images/imageSize';
import { setAppActive } from '@/platform/shell/appState.node';
import { usePhotoSize } from './usePhotoSize';

jest.mock('@/platform/images/imageSize');

test('a photo that has failed to load is measured again when the user returns to the app', async () => {
  const size = { width: 30, height: 20 };
  // Just the first call rejects. Later calls resolve, so `known` can only come from a second
  // measurement after the failure.
  jest.mocked(getImageSize).mockRejectedValueOnce(new Error('offline')).mockResolvedValue(size);
  const { result } = renderHook(() => usePhotoSize('https://a.b/c.jpg'));
  await waitFor(() => expect(result.current).toEqual({ is: 'failed' }));
  act(() => setAppActive(true));
  await waitFor(() => expect(result.current).toEqual({ is: 'known', size }));
});
