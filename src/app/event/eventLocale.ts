import type { LocaleState } from '@/localization/localeToolkit';
import type { StringsDictionary } from '@/localization/strings';
import { toKnownZone } from '@/services/dates';

/** What the open event tells about its language and its times. */
export interface EventTranslation {
  zoneId: string | null;
  /** The platform's number for that zone, under which its labels are filed. */
  timezone: string | null;
  startDate: string | null;
  cultureCode: string | null;
  translations: { eventStrings: StringsDictionary } | null;
  user: { timezoneDisplayPreference: string } | null;
  eventLocales: { cultureCode: string; isDefault: boolean }[] | null;
}

interface TimezoneNames {
  shortTimezoneLabel?: string;
  longTimezoneLabel?: string;
}

/** In which language the event's screens speak, and in which zone they tell the time. */
export function describeEventLocale(
  { zoneId, timezone, startDate, cultureCode, translations, user, eventLocales }: EventTranslation,
  locale: string,
  deviceTimezone: string,
): Omit<LocaleState, 'timezoneLabels'> & TimezoneNames {
  const eventTimezone = toKnownZone(zoneId);
  const timezonePreference = user?.timezoneDisplayPreference;
  const isInDeviceTime = timezonePreference === 'device';
  const eventLocale = eventLocales?.find((offered) => offered.cultureCode === locale);
  const stringsDictionary = translations?.eventStrings ?? {};
  return {
    locale,
    // The event's own culture code may name a country that its texts are not made for.
    localeFormattingKey: eventLocale && !eventLocale.isDefault ? locale : cultureCode || locale,
    stringsDictionary,
    eventTimezone,
    eventStartDate: startDate ?? undefined,
    deviceTimezone,
    timezonePreference,
    canAdjustTimezone: eventTimezone !== deviceTimezone,
    selectedTimezone: isInDeviceTime ? deviceTimezone : eventTimezone,
    showTimezone: !isInDeviceTime,
    shortTimezoneLabel: stringsDictionary[`Event_Timezone_Abbr_${timezone}__resx`],
    longTimezoneLabel: stringsDictionary[`Event_Timezone_Name_${timezone}__resx`],
  };
}
