import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import * as accessibility from '@/platform/device/accessibility';
import { defaultRuntimeConfig, RuntimeConfigProvider } from '@/theme';
import { TruncatedRTRText } from './TruncatedRTRText';
import { TruncatedText } from './TruncatedText';

beforeEach(() => jest.useFakeTimers());

const labels = { expandLabel: 'Show more', collapseLabel: 'Show less', testID: 'about' };

/** Renders the text and lays out its hidden copies in these heights. */
async function show(text: ReactElement, ...copyHeights: number[]) {
  render(text, {
    wrapper: ({ children }) => (
      <RuntimeConfigProvider config={defaultRuntimeConfig}>{children}</RuntimeConfigProvider>
    ),
  });
  await act(async () => undefined);
  const copies = screen.UNSAFE_getAllByType(View).filter(({ props }) => props.onLayout);
  copies.forEach((copy, index) => {
    fireEvent(copy, 'layout', { nativeEvent: { layout: { height: copyHeights[index] } } });
  });
  await act(() => jest.advanceTimersByTimeAsync(400));
}

const getWindowHeight = () => {
  const expander = screen.UNSAFE_getAllByType(View).find(({ props }) => {
    const { overflow, position, height } = StyleSheet.flatten(props.style) ?? {};
    return overflow === 'hidden' && position === 'relative' && height !== 0;
  });
  return StyleSheet.flatten(expander?.props.style).height;
};

const press = async (label: string) => {
  fireEvent.press(screen.getByText(label));
  await act(() => jest.advanceTimersByTimeAsync(400));
};

test('a text that is longer than its number of lines can be expanded and collapsed', async () => {
  const onIconClicked = jest.fn();
  const text = '<p>Much to say</p>';
  await show(
    <TruncatedText {...labels} text={text} numberOfLines={3} onIconClicked={onIconClicked} />,
    60,
    200,
  );
  expect(screen.getByTestId('about-text').props.numberOfLines).toBe(3);
  expect(getWindowHeight()).toBe(60);

  await press('Show more');
  expect(screen.getByTestId('about-text').props.numberOfLines).toBeUndefined();
  expect(getWindowHeight()).toBe(200);

  await press('Show less');
  expect(screen.getByTestId('about-text').props.numberOfLines).toBe(3);
  expect(getWindowHeight()).toBe(60);
  expect(onIconClicked.mock.calls).toEqual([[true], [false]]);
});

test('a text has its height before the first frame', () => {
  const heights = [60, 200];
  const measure = jest.spyOn(View.prototype, 'measure');
  measure.mockImplementation((report) => report(0, 0, 300, heights.shift() ?? 0, 0, 0));
  render(
    <RuntimeConfigProvider config={defaultRuntimeConfig}>
      <TruncatedText {...labels} text="Much to say" />
    </RuntimeConfigProvider>,
  );
  measure.mockReset();
  expect(getWindowHeight()).toBe(60);
  expect(screen.getByText('Show more')).toBeOnTheScreen();
});

test('with a screen reader, the whole text shows without a button', async () => {
  jest.spyOn(accessibility, 'isScreenReaderOn').mockResolvedValueOnce(true);
  await show(<TruncatedText {...labels} text="Much to say" />, 60, 200);
  expect(getWindowHeight()).toBe(200);
  expect(screen.queryByText('Show more')).toBeNull();
});

test.each([
  ['HTML', '<p>Much to say</p>', 'Much to say'],
  ['rich text', { blocks: [{ type: 'left', text: 'Much to say' }] }, 'Much to say'],
  ['rich text as JSON', '{"blocks":[{"type":"left","text":"Much to say"}]}', 'Much to say'],
  ['a number', '1.50', '1.50'],
  ['a number in brackets', '[2]', '[2]'],
  ['a word that JSON knows', 'null', 'null'],
  ['plain text', 'Much\n\nto say', 'Much\n\nto say'],
  ['HTML as JSON', '"<b>Much to say</b>"', 'Much to say'],
])('%s is truncated at the height of its container', async (_, text, words) => {
  await show(<TruncatedRTRText {...labels} text={text as string} />, 250);
  expect(screen.getByText(words)).toBeTruthy();
  expect(getWindowHeight()).toBe(100);
  await press('Show more');
  expect(getWindowHeight()).toBe(250);
});

test('a text that fits has no button to expand it', async () => {
  await show(<TruncatedRTRText {...labels} text="Little to say" />, 80);
  expect(getWindowHeight()).toBe(80);
  expect(screen.queryByText('Show more')).toBeNull();
});

test('a heading keeps the color that the organiser has chosen', async () => {
  const inlineStyleRanges = [{ offset: 0, length: 5, style: 'color-#8E1B1B' }];
  const content = { blocks: [{ type: 'header-three', text: 'Lunch', inlineStyleRanges }], entityMap: {} };
  const text = { format: 'draftjs-quorvin', version: 1, content };
  await show(<TruncatedRTRText {...labels} text={text} textStyle={{ color: 'grey' }} />, 80);
  expect(screen.getByText('Lunch')).toHaveStyle({ color: '#8E1B1B' });
});
