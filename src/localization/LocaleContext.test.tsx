import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { LocaleProvider, useLocale } from './LocaleContext';
import { strings } from './strings';

test('texts and times follow the nearest provider, and `translate` stays the same function', async () => {
  const stringsDictionary = { ...strings['en-US']?.(), 'Universal-Cancel': 'Never mind' };
  let preference = 'event';
  const wrapper = ({ children }: { children: ReactNode }) => (
    <LocaleProvider
      locale="en-US"
      stringsDictionary={stringsDictionary}
      eventTimezone="Asia/Kolkata"
      selectedTimezone={preference === 'event' ? 'Asia/Kolkata' : 'Asia/Tokyo'}
      shortTimezoneLabel="IST"
      showTimezone
    >
      {children}
    </LocaleProvider>
  );
  const { result, rerender } = renderHook(useLocale, { wrapper });
  const first = result.current;
  const time = () =>
    result.current.formatTime('2024-03-05T12:00:00Z', { hour: 'numeric', minute: 'numeric' });
  expect(first.translate('Universal-Cancel')).toBe('Never mind');
  expect(first.localeId).toBe(1033);
  expect(time()).toMatch(/^5:30\sPM IST$/);

  rerender({});
  expect(result.current).toBe(first);

  preference = 'device';
  rerender({});
  expect(time()).toMatch(/^9:00\sPM GMT\+9$/);
  expect(result.current.translate).toBe(first.translate);
});
