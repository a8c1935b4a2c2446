import { screen } from '@testing-library/react-native';
import { LocaleProvider } from '@/localization/localeContext';
import { showThemed } from '@/testing/showThemed';
import { ScheduleHeaderTime } from './ScheduleHeaderTime';

test.each([
  ['en-US', /^2:05\s\nPM$/],
  // Which name the afternoon has there depends on the formatter's data.
  ['ko-KR', /^\S+ \n2:05$/],
  ['zh-Hant', /^\S+\n2:05$/],
  ['de-DE', /^14:05$/],
])('no line of a time is empty in %s', (locale, expected) => {
  showThemed(
    <LocaleProvider localeFormattingKey={locale} selectedTimezone="UTC">
      <ScheduleHeaderTime time="2024-03-05T14:05:00Z" />
    </LocaleProvider>,
  );
  expect(screen.getByText(expected, { normalizer: (text) => text })).toBeOnTheScreen();
});
