import { act, renderHook } from '@testing-library/react-native';
import * as accessibility from '@/platform/device/accessibility';
import { startTouch } from '@/testing/pressWithTouch';
import { useMisplacedPress } from './useMisplacedPress';

test.each([
  ['a press of a key counts', { isTouched: false, isScreenReaderOn: false }, false],
  ['a touch is misplaced', { isTouched: true, isScreenReaderOn: false }, true],
  ['a touch from VoiceOver counts', { isTouched: true, isScreenReaderOn: true }, false],
])('on an item that has just moved, %s', async (_, { isTouched, isScreenReaderOn }, isMisplaced) => {
  jest.spyOn(accessibility, 'isScreenReaderOn').mockResolvedValue(isScreenReaderOn);
  const { result, rerender } = renderHook((ids: string[]) => useMisplacedPress(ids), {
    initialProps: ['a', 'b'],
  });
  await act(async () => undefined);
  rerender(['b']);
  if (isTouched) startTouch();
  expect(result.current('b')).toBe(isMisplaced);
});

test('all items of a list move when its header changes', () => {
  const { result, rerender } = renderHook((header: string) => useMisplacedPress(['a'], header), {
    initialProps: 'first',
  });
  startTouch();
  expect(result.current('a')).toBe(false);
  rerender('second');
  startTouch();
  expect(result.current('a')).toBe(true);
});

test.each([
  ['items that the list keeps in place have not moved when others disappear above', 1, false],
  ['items below the one that has disappeared have moved', 0, true],
])('%s', (_, firstVisible, isMisplaced) => {
  const { result, rerender } = renderHook(
    (ids: string[]) => useMisplacedPress(ids, undefined, () => firstVisible),
    { initialProps: ['a', 'b', 'c'] },
  );
  rerender(['b', 'c']);
  for (const id of ['b', 'c']) {
    startTouch();
    expect(result.current(id)).toBe(isMisplaced);
  }
});
