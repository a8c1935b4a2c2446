import { describeEventLocale, type EventTranslation } from './eventLocale';

const event: EventTranslation = {
  zoneId: 'America/New_York',
  timezone: '35',
  startDate: '2030-05-01T12:00:00Z',
  cultureCode: 'en-GB',
  translations: { eventStrings: { Event_Timezone_Abbr_35__resx: 'ET' } },
  user: { timezoneDisplayPreference: 'UNSET' },
  eventLocales: [
    { cultureCode: 'en-US', isDefault: true },
    { cultureCode: 'de-DE', isDefault: false },
  ],
};
const inDeviceTime = { ...event, user: { timezoneDisplayPreference: 'device' } };
const TOKYO = 'Asia/Tokyo';

test.each([
  [
    'the event has its own time, and its own way to write it',
    event,
    'en-US',
    { selectedTimezone: 'America/New_York', showTimezone: true, localeFormattingKey: 'en-GB' },
  ],
  [
    'another of its languages writes as that language does',
    event,
    'de-DE',
    { canAdjustTimezone: true, shortTimezoneLabel: 'ET', localeFormattingKey: 'de-DE' },
  ],
  [
    'who prefers the time of the phone sees no zone',
    inDeviceTime,
    'en-US',
    { selectedTimezone: TOKYO, showTimezone: false },
  ],
])('%s', (_case, translation, locale, expected) => {
  expect(describeEventLocale(translation, locale, TOKYO)).toMatchObject(expected);
});
