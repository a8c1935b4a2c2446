import { renderHook } from '@testing-library/react-native';
import { QAQuestionStatus } from '@/components/questionCards/question';
import { startTouch } from '@/testing/pressWithTouch';
import type { ListedQuestion } from '../../screenDataFormatters';
import { useMisplacedPressGuard } from './useMisplacedPressGuard';

const list = (ids: string) => [...ids].map((id) => ({ id }) as ListedQuestion);

test.each([
  [
    'presses one question after another',
    [
      [0, 'a'],
      [300, 'b'],
      [600, 'c'],
      [900, 'd'],
    ],
    100,
    'abcd',
  ],
  [
    'decides on the next question soon after a slow decision',
    [
      [0, 'a'],
      [900, 'b'],
    ],
    500,
    'ab',
  ],
  [
    'aims at the second question just as the first one disappears',
    [
      [0, 'a'],
      [150, 'c'],
      [300, 'b'],
    ],
    100,
    'ab',
  ],
  [
    'presses again on a question that is slow to disappear',
    [
      [0, 'a'],
      [800, 'a'],
      [1_000, 'b'],
      [1_600, 'b'],
    ],
    900,
    'aab',
  ],
] as const)('decides only on the intended questions when a moderator %s', (_, presses, delay, expected) => {
  jest.useFakeTimers({ now: 1_000_000 });
  const onPress = jest.fn();
  let left = 'abcde';
  const { result, rerender } = renderHook(
    ({ ids }: { ids: string }) => useMisplacedPressGuard(list(ids), undefined, onPress),
    {
      initialProps: { ids: left },
    },
  );
  onPress.mockImplementation((pressed: string) =>
    setTimeout(() => {
      left = left.replace(pressed, '');
      rerender({ ids: left });
    }, delay),
  );
  const start = Date.now();
  for (const [time, id] of presses) {
    jest.advanceTimersByTime(start + time - Date.now());
    startTouch();
    result.current.decide(id, QAQuestionStatus.DECLINED);
  }
  expect(onPress.mock.calls.map(([id]) => id).join('')).toBe(expected);
  jest.useRealTimers();
});

it('a second press just after displaying a question does not display the next one', () => {
  jest.useFakeTimers({ now: 1_000_000 });
  const onDisplay = jest.fn();
  const { result, rerender } = renderHook(
    ({ ids }: { ids: string }) => useMisplacedPressGuard(list(ids), undefined, jest.fn(), onDisplay),
    { initialProps: { ids: 'ab' } },
  );
  const [first, second] = list('ab');
  if (!first || !second) throw new Error('There are no questions');
  result.current.display(first);
  rerender({ ids: 'b' });
  jest.advanceTimersByTime(400);
  startTouch();
  result.current.display(second);
  expect(onDisplay.mock.calls).toEqual([[first]]);
  jest.advanceTimersByTime(400);
  startTouch();
  result.current.display(second);
  expect(onDisplay).toHaveBeenLastCalledWith(second);
  jest.useRealTimers();
});
