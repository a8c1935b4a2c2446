import { operatingSystem } from '@/platform/device/operatingSystem';
import type { Instant } from '@/services/dates';
import {
  type DateTimeComponents,
  type DateTimeDifference,
  getDateTimeDifference,
  toDateTimeComponents,
} from './dates/dateTimeDifference';
import {
  type DateTimeOptions,
  type DateTimeStyle,
  getIntlDateOptions,
  getIntlDateTimeOptions,
} from './dates/dateTimeOptions';
import { formatRelativeDate } from './dates/relativeDate';
import {
  formatZonedDate,
  formatZonedDateRange,
  formatZonedDateToParts,
  type TimezoneLabels,
} from './dates/zonedFormats';
import { getLocaleId } from './eventLocales';
import { createIntlNumberFormat } from './intlFormatters';
import { DEFAULT_LOCALE, type StringsDictionary } from './strings';
import type { Translate } from './translate';

/** The user's language and time zone, as the locale providers pass them on. */
export interface LocaleState {
  /** Culture code of the texts. */
  locale?: string;
  eventTimezone?: string;
  /** Date for the event zone's name, which differs in summer and winter. */
  eventStartDate?: string;
  deviceTimezone?: string;
  /** The attendee's choice of time zone: "event", "device" or "UNSET". */
  timezonePreference?: string;
  canAdjustTimezone?: boolean;
  /** The zone in which all dates and times are shown; without one, the device's. */
  selectedTimezone?: string;
  timezoneLabels?: TimezoneLabels;
  stringsDictionary?: StringsDictionary;
  /** Whether times carry the name of their zone. */
  showTimezone?: boolean;
  /** Culture code for numbers, dates and times, which may differ from that of the texts. */
  localeFormattingKey?: string;
}

export interface FormattingFlags {
  /** Keeps `timeZoneName` as the options have it, instead of following `showTimezone`. */
  ignoreTimeZoneHandling?: boolean;
}

/** Creates the functions with which screens translate texts and format numbers, dates and times. */
export function createLocaleToolkit(state: LocaleState, translate: Translate) {
  const { selectedTimezone, timezoneLabels, showTimezone = false } = state;
  const locale = state.locale ?? DEFAULT_LOCALE;
  const formattingKey = state.localeFormattingKey ?? DEFAULT_LOCALE;
  const format = { locale: formattingKey, timezone: selectedTimezone, timezoneLabels };

  const toDateFields = (options: DateTimeOptions | DateTimeStyle, flags?: FormattingFlags) =>
    getIntlDateOptions(options, showTimezone, flags?.ignoreTimeZoneHandling);

  const toDateTimeFields = (options: DateTimeOptions | DateTimeStyle, flags?: FormattingFlags) =>
    getIntlDateTimeOptions(options, showTimezone, flags?.ignoreTimeZoneHandling);

  const formatTime = (date: Instant, options: DateTimeOptions, flags?: FormattingFlags): string =>
    formatZonedDate(date, format, toDateFields(options, flags));

  function formatDate(
    date: Instant,
    options: DateTimeOptions | DateTimeStyle,
    flags?: FormattingFlags,
  ): string {
    const text = formatZonedDate(date, format, toDateFields(options, flags));
    const isAndroidInAustralia = operatingSystem === 'android' && formattingKey === 'en-au';
    const hasShortWeekday = typeof options === 'object' && options.weekday === 'short';
    return isAndroidInAustralia && hasShortWeekday
      ? text.replace(/(Mon|Tue|Wed|Thu|Fri|Sat|Sun)\./, '$1')
      : text;
  }

  const formatDateRange = (
    start: Instant,
    end: Instant,
    options: DateTimeOptions | DateTimeStyle = {},
    flags?: FormattingFlags,
  ): string => formatZonedDateRange(start, end, format, toDateFields(options, flags));

  const getDateTimeRangeDifference = (first: Instant, second: Instant): DateTimeDifference =>
    getDateTimeDifference(formattingKey, selectedTimezone, first, second);

  return {
    locale,
    localeId: getLocaleId(locale),
    selectedTimezone,
    deviceTimezone: state.deviceTimezone,
    eventTimezone: state.eventTimezone,
    eventStartDate: state.eventStartDate,
    timezonePreference: state.timezonePreference,
    timezoneLabels,
    canAdjustTimezone: state.canAdjustTimezone,

    translate,

    number: (value: number, options?: Intl.NumberFormatOptions): string =>
      createIntlNumberFormat(formattingKey, options).format(value),

    formatDate,
    formatTime,

    formatTimeToParts: (date: Instant, options: DateTimeOptions, flags?: FormattingFlags) =>
      formatZonedDateToParts(date, format, toDateFields(options, flags)),

    formatDateTime: (
      date: Instant,
      options: DateTimeOptions | DateTimeStyle = {},
      flags?: FormattingFlags,
    ): string => formatZonedDate(date, format, toDateTimeFields(options, flags)),

    formatDateRange,

    formatTimeRange: (start: Instant, end: Instant, options: DateTimeOptions, flags?: FormattingFlags) =>
      formatDateRange(start, end, options, flags),

    formatDateTimeRange: (
      start: Instant,
      end: Instant,
      options: DateTimeOptions | DateTimeStyle,
      flags?: FormattingFlags,
    ): string => formatZonedDateRange(start, end, format, toDateTimeFields(options, flags)),

    getDateTimeRangeDifference,

    /** Formats dates if start and end are on different days, and otherwise times. */
    formatDateOrTimeRange: (
      start: Instant,
      end: Instant,
      dateOptions: DateTimeOptions | DateTimeStyle,
      timeOptions: DateTimeOptions,
      flags?: FormattingFlags,
    ): string => {
      const isSameDay = getDateTimeRangeDifference(start, end).date === 'none';
      return formatDateRange(start, end, isSameDay ? timeOptions : dateOptions, flags);
    },

    dateTimeToComponents: (date: Instant, options: DateTimeOptions): DateTimeComponents =>
      toDateTimeComponents(formatZonedDateToParts(date, format, toDateTimeFields(options))),

    formatRelativeDate: (date: Instant, now: Instant): string =>
      formatRelativeDate(date, now, { translate, formatTime, formatDate }),
  };
}

export type LocaleToolkit = ReturnType<typeof createLocaleToolkit>;
