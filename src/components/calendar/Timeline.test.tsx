/*
 * Checks that the mark at the current time is written in the clock format of the locale, with the
 * day period removed.
 */
import { screen } from '@testing-library/react-native';
import { LocaleProvider } from '@/localization/LocaleContext';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { Timeline } from './Timeline';

test.each([
  ['en-US', '1:26'],
  ['ko-KR', '1:26'],
  ['fi-FI', '13.26'],
  ['ja-JP', '13:26'],
])('in %s, the current time is shown as %s, in the same format as the hours', (locale, time) => {
  renderWithTheme(
    <LocaleProvider localeFormattingKey={locale} selectedTimezone="UTC">
      <Timeline
        startTime="2024-03-05T13:00:00Z"
        endTime="2024-03-05T15:00:00Z"
        timezone="UTC"
        indicatorTime="2024-03-05T13:26:00Z"
      />
    </LocaleProvider>,
  );
  // A string must match the whole text, so "1:26 PM" would fail. Minute 26 is far enough from a
  // full hour for the time to be shown.
  expect(screen.getByText(time)).toBeOnTheScreen();
});
