import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { Badge1 } from './badgePresets';
import { NotificationBadge } from './NotificationBadge';

const styleOf = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID).props.style);

test.each([
  [undefined, undefined, 20],
  [0, undefined, 20],
  [9, '9', 20],
  [10, '10', 26],
  [99, '99', 26],
  [250, '99+', 36],
])('the badge for a count of %s shows %s and is %d points wide', (count, text, width) => {
  renderWithTheme(<NotificationBadge notificationCount={count} testId="tab" />);
  expect(screen.queryByTestId('tab-notification-badge-text')?.props.children).toBe(text);
  expect(styleOf('tab-notification-badge').width).toBe(width);
});

test('a secondary badge differs from a primary one only in its colors', () => {
  const text = 'Full';
  renderWithTheme(
    <>
      <Badge1 testID="usual">{text}</Badge1>
      <Badge1 testID="secondary" variant="secondary">
        {text}
      </Badge1>
    </>,
  );
  const usual = styleOf('usual');
  const secondary = styleOf('secondary');
  expect(secondary.backgroundColor).not.toBe(usual.backgroundColor);
  expect({ ...secondary, backgroundColor: usual.backgroundColor }).toEqual(usual);
});
