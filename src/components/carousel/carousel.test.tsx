/*
 * Checks how logos are split into pages, how pictures are scaled, and how presses in a rendered
 * carousel reach the callback.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { Carousel } from './Carousel';
import { createItemsForIconCarousel } from './iconPages';
import { adjustImageDimensions } from './imageDimensions';

const logos = (length: number) =>
  Array.from({ length }, (_, n) => ({ id: `${n}`, name: `No ${n}`, logo: '' }));

// Each expected entry reads as logos in rows. Thirteen narrow logos give min(13, 12) / 3 = 4 rows,
// which the second page keeps for its single logo.
test.each([
  [0, false, []],
  [5, false, ['5 in 2']],
  [12, false, ['12 in 3']],
  [13, false, ['12 in 3', '1 in 3']],
  [13, true, ['12 in 4', '1 in 4']],
])('%i logos (narrow: %s) are divided into the pages %j', (count, narrow, expected) => {
  const pages = createItemsForIconCarousel(logos(count), 'logo', narrow);
  expect(pages.map(({ icons, numRows }) => `${icons.length} in ${numRows}`)).toEqual(expected);
});

test('a tall picture shrinks to the maximum height', () => {
  // The ratio is 0.2, so the full width would need a height of 390 / 0.2 = 1950. Capped at 150,
  // the width becomes 150 * 0.2 = 30.
  const size = adjustImageDimensions({ imageWidth: 100, imageHeight: 500, viewWidth: 390 });
  expect(size).toEqual({ adjustedWidth: 30, adjustedHeight: 150 });
});

test('a fourth logo that does not fit moves to the next row, and a press passes on its id', () => {
  const onPress = jest.fn();
  renderWithTheme(
    <Carousel items={logos(5)} logoUrlKey="logo" width={288} ctaCallback={onPress} testID="x" />,
  );
  // Four logos in a row need 4 * 70 + 3 * 12 = 316 points, so 288 gives three columns and the logo
  // with id 3 starts row 1.
  fireEvent.press(screen.getByTestId('x-page-0-row-1-logo-0'));
  expect(onPress).toHaveBeenCalledWith('3');
  expect(screen.queryByTestId('x-pagination-dots')).toBeNull();
});

test('the button of a banner passes on the banner, and a banner with an unknown template still has a page', () => {
  const onPress = jest.fn();
  const banner = { template: 'TEXT_AND_COLOR', title: 'Bikes', buttonText: 'Book', bannerId: 'b' };
  renderWithTheme(<Carousel items={[banner, { ...banner, template: 'OTHER' }]} ctaCallback={onPress} />);
  fireEvent.press(screen.getByText(/book/i));
  expect(onPress).toHaveBeenCalledWith(banner);
  // The dots count the items, whether or not their template can be drawn.
  expect(screen.getByTestId('banner-carousel-pagination-dots').children).toHaveLength(2);
});
