/*
 * Checks which color the spinners draw and how the headings of `LoadingText` take turns. The
 * native animation view is replaced by a mock that records its data as JSON, so the color tests
 * search that text for white. Fake timers let the heading test skip through whole cycles.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import type { VectorAnimationProps } from '@/platform/views/VectorAnimationProps';
import { defaultRuntimeConfig, getDefaultTheme, getRuntimeConfig, RuntimeConfigProvider } from '@/theme';
import { LargeSpinner } from './LargeSpinner';
import { LoadingSpinner } from './LoadingSpinner';
import { LoadingText } from './LoadingText';
import { SmallSpinner } from './SmallSpinner';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`.
 */
const mockDrawn = jest.fn();
jest.mock('@/platform/views/VectorAnimation', () => ({
  VectorAnimation: ({ animation }: VectorAnimationProps) => {
    mockDrawn(JSON.stringify(animation));
    return null;
  },
}));

beforeEach(() => jest.useFakeTimers());

const show = (element: ReactElement, config = defaultRuntimeConfig) =>
  render(element, {
    wrapper: ({ children }) => <RuntimeConfigProvider config={config}>{children}</RuntimeConfigProvider>,
  });

/**
 * How a white `still(color)` appears in the JSON. It has four components from 0 to 1, the last
 * being the opacity.
 */
const WHITE = '"k":[1,1,1,1]';

test.each([
  ['a large spinner', <LargeSpinner key="" />, false],
  ['a large spinner with `onDark`', <LargeSpinner key="" onDark />, true],
  [
    'a spinner whose light background overrides `onDark`',
    <LargeSpinner key="" onDark backgroundColor="#FFFFFF" />,
    false,
  ],
  ['a spinner on its own dark disc', <LoadingSpinner key="" />, true],
  ['a small white spinner', <SmallSpinner key="" color="#FFFFFF" />, true],
  ["a small spinner in the theme's color", <SmallSpinner key="" />, false],
])('%s is visible on its background', (_, spinner, isWhite) => {
  show(spinner);
  // The last call counts, since a component may render more than once.
  expect(mockDrawn.mock.lastCall[0].includes(WHITE)).toBe(isWhite);
});

// The white background makes `CircleSpinner` choose its color for light backgrounds, whatever the
// theme's base is.
test('in a dark event, a spinner is visible on white screens', () => {
  const { colors } = getDefaultTheme();
  const dark = getRuntimeConfig({ theme: { colors: { ...colors, mood: '#12161C' } } });
  show(<LargeSpinner backgroundColor="#FFFFFF" />, dark);
  expect(mockDrawn.mock.lastCall[0]).not.toContain(WHITE);
});

test('the headings of a loading text show in turn, even after some of them are removed', async () => {
  // A cycle takes 75 + 3000 + 700 = 3775 ms. With 3900 ms per turn, there is some slack for the
  // timing of frames, but too little after two turns to finish a third.
  const passTurns = (count: number) => act(() => jest.advanceTimersByTimeAsync(count * 3900));
  const { rerender } = show(<LoadingText headers={['One', 'Two', 'Three']} />);
  expect(screen.getByText('One')).toBeTruthy();
  await passTurns(2);
  expect(screen.getByText('Three')).toBeTruthy();
  rerender(<LoadingText headers={['One', 'Two']} />);
  // `turn` is still 2 and 2 % 2 is 0, so the first heading shows instead of an index past the end.
  expect(screen.getByText('One')).toBeTruthy();
  rerender(
    <LoadingText>
      <Text>Wait</Text>
    </LoadingText>,
  );
  // Without headings, the index is 2 % 0, which is NaN, and the heading falls back to an empty
  // string.
  expect(screen.getByText('Wait')).toBeTruthy();
});
