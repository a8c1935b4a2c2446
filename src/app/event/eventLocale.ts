import type { LocaleState } from '@/localization/localeToolkit';
import type { StringsDictionary } from '@/localization/strings';
import { toKnownZone } from '@/services/dates';

/** The event's texts, languages and time settings, as queried. */
export interface EventTranslation {
  zoneId: string | null;
  /** The platform's number of the time zone. It is part of the keys under which the time zone's labels are stored. */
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

/** Returns the language, the texts and the time zone of the event's screens. */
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
    // The event's culture code sets the format of its default language. It can differ from the texts' locale, for
    // example `en-GB` with texts in `en-US`.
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
