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
    'by default, times have the time zone and the format of the event',
    event,
    'en-US',
    { selectedTimezone: 'America/New_York', showTimezone: true, localeFormattingKey: 'en-GB' },
  ],
  [
    "in another of the event's languages, times have the format of that language",
    event,
    'de-DE',
    { canAdjustTimezone: true, shortTimezoneLabel: 'ET', localeFormattingKey: 'de-DE' },
  ],
  [
    "users who prefer the phone's time zone see no label of a time zone",
    inDeviceTime,
    'en-US',
    { selectedTimezone: TOKYO, showTimezone: false },
  ],
])('%s', (_case, translation, locale, expected) => {
  expect(describeEventLocale(translation, locale, TOKYO)).toMatchObject(expected);
});
