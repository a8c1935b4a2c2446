/*
 * Tests the photo and video cards through what they render and which callbacks they call.
 * Scrolling is checked by spying on `FlatList` methods. Cards come into view when `showItems`
 * calls the list's viewability handler directly, so the tests choose the visible indexes
 * themselves.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { VideoCardList } from '../videoCards/VideoCardList';
import { PhotoCard } from './PhotoCard';
import { PhotoCardList } from './PhotoCardList';

const speaker = { id: 'ada', title: 'Ada', subtitle1: 'Chair', subtitle2: 'Analytical Engines' };

/**
 * The items carry an `id` because the handler in `PhotoCardList` reads it.
 */
const showItems = (indexes: number[]) =>
  act(() =>
    screen.UNSAFE_getByType(FlatList).props.onViewableItemsChanged({
      viewableItems: indexes.map((index) => ({ index, item: { id: String(index) } })),
    }),
  );

test('only the horizontal layout shows subtitles, but screen readers always get the first one', () => {
  const { rerender } = renderWithTheme(<PhotoCard {...speaker} />);
  expect(screen.getByRole('button', { name: 'Ada, Chair' })).toBeTruthy();
  expect(screen.queryByText('Chair')).toBeNull();
  rerender(<PhotoCard {...speaker} horizontal />);
  // Two subtitles get one line each, while a single one gets the two lines usual in this layout.
  expect(screen.getByText('Chair').props.numberOfLines).toBe(1);
  rerender(<PhotoCard {...speaker} subtitle1={undefined} horizontal />);
  expect(screen.getByText('Analytical Engines').props.numberOfLines).toBe(2);
});

test('pressing a card’s texts calls `onTextContainerPress` instead of `onPress`', () => {
  const onPress = jest.fn();
  const onTextContainerPress = jest.fn();
  renderWithTheme(<PhotoCard {...speaker} onPress={onPress} onTextContainerPress={onTextContainerPress} />);
  fireEvent.press(screen.getByText('Ada'));
  expect(onTextContainerPress).toHaveBeenCalledTimes(1);
  expect(onPress).not.toHaveBeenCalled();
});

// The last column is the number of expected scrolls. Just the first case scrolls: index 3 equals
// the number of remaining cards, while index 2 doesn't, and the only card leaves an empty list.
test.each([
  ['the last of four cards', ['1', '2', '3', '4'], '4', 1],
  ['a card in the middle', ['1', '2', '3', '4'], '3', 0],
  ['the only card', ['1'], '1', 0],
])('after dismissing %s, the list is not scrolled past its end', (_, ids, dismissed, scrolls) => {
  const scrollToEnd = jest.spyOn(FlatList.prototype, 'scrollToEnd').mockReset();
  const onDismiss = jest.fn();
  const cards = (shown: string[]) => (
    <PhotoCardList items={shown.map((id) => ({ id, title: id }))} onDismiss={onDismiss} />
  );
  const { rerender } = renderWithTheme(cards(ids));
  // Puts the dismissed card in view, since the list doesn't scroll if other cards are in view
  // without it.
  showItems([ids.indexOf(dismissed)]);
  fireEvent.press(screen.getByTestId(`photo-card-list-item-dismiss-${dismissed}`));
  expect(onDismiss.mock.lastCall[0]).toMatchObject({ id: dismissed, index: ids.indexOf(dismissed) });
  rerender(cards(ids.filter((id) => id !== dismissed)));
  expect(scrollToEnd).toHaveBeenCalledTimes(scrolls);
});

// With videos 1 and 2 in view, the previous arrow counts from the first of them, so the target is
// 0.
test.each([
  [3, [0], 'next', 1],
  [3, [1, 2], 'previous', 0],
  [3, [1], 'next', 2],
])('with %d videos and %j in view, the %s arrow scrolls to video %d', (count, viewed, direction, target) => {
  const scrollToIndex = jest.spyOn(FlatList.prototype, 'scrollToIndex').mockReset();
  const controlPressed = jest.fn();
  renderWithTheme(<VideoCardList items={Array(count).fill({})} controlPressed={controlPressed} />);
  showItems(viewed);
  fireEvent.press(screen.getByTestId(`video-card-list-${direction}`));
  expect(scrollToIndex).toHaveBeenCalledWith({ index: target, animated: true });
  // The callback gets the direction, not the target index.
  expect(controlPressed).toHaveBeenCalledWith(direction === 'next' ? 1 : -1);
});

test('a single video has no arrows', () => {
  renderWithTheme(<VideoCardList items={[{}]} />);
  expect(screen.queryByTestId(/video-card-list-(next|previous)/)).toBeNull();
});
