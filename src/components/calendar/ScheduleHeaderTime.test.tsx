import { screen } from '@testing-library/react-native';
import { LocaleProvider } from '@/localization/LocaleContext';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { ScheduleHeaderTime } from './ScheduleHeaderTime';

test.each([
  ['en-US', /^2:05\s\nPM$/],
  // `\S+` stands for the word for the afternoon, which can differ between versions of `Intl`.
  ['ko-KR', /^\S+ \n2:05$/],
  ['zh-Hant', /^\S+\n2:05$/],
  ['de-DE', /^14:05$/],
])('a time has no empty line in %s', (locale, expected) => {
  renderWithTheme(
    <LocaleProvider localeFormattingKey={locale} selectedTimezone="UTC">
      <ScheduleHeaderTime time="2024-03-05T14:05:00Z" />
    </LocaleProvider>,
  );
  expect(screen.getByText(expected, { normalizer: (text) => text })).toBeOnTheScreen();
});
