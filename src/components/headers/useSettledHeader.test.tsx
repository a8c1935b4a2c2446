import { act, renderHook } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { useSettledHeader } from './useSettledHeader';

test('a header is rendered again only when it has fully collapsed or expanded', () => {
  const yOffset = new Animated.Value(0);
  let renders = 0;
  renderHook(() => {
    renders += 1;
    useSettledHeader(yOffset, 20);
  });
  const countRenders = (offset: number) => {
    renders = 0;
    act(() => yOffset.setValue(offset));
    return renders;
  };
  expect([-30, 10, 20, 300, 900, 15, 0, -5].map(countRenders)).toEqual([0, 0, 1, 0, 0, 0, 1, 0]);
});
