export type DateTimeStyle = 'short' | 'medium' | 'long' | 'full';

export type DateTimeOptions = Intl.DateTimeFormatOptions;

const DATE_PRESETS: Record<DateTimeStyle, DateTimeOptions> = {
  short: { month: 'numeric', day: 'numeric', year: '2-digit' },
  medium: { month: 'short', day: 'numeric', year: 'numeric' },
  long: { month: 'long', day: 'numeric', year: 'numeric' },
  full: { weekday: 'long', month: 'long', day: 'numeric', year: 'numeric' },
};

const TIME_PRESETS: Record<DateTimeStyle, DateTimeOptions> = {
  short: { hour: 'numeric', minute: 'numeric' },
  medium: { hour: 'numeric', minute: 'numeric', second: 'numeric' },
  long: { hour: 'numeric', minute: 'numeric', second: 'numeric', timeZoneName: 'short' },
  full: { hour: 'numeric', minute: 'numeric', second: 'numeric', timeZoneName: 'long' },
};

/** Replaces `dateStyle` and `timeStyle` by single fields, since `Intl` allows neither with `timeZoneName`. */
function applyPresets(options: DateTimeOptions): DateTimeOptions {
  const { dateStyle, timeStyle, ...fields } = options;
  if (!dateStyle && !timeStyle) return options;
  const { weekday, era, year, month, day, hour, minute, second, timeZoneName, ...rest } = fields;
  return {
    ...rest,
    ...(dateStyle && DATE_PRESETS[dateStyle]),
    ...(timeStyle && TIME_PRESETS[timeStyle]),
  };
}

/** Adds the time zone's name to options with a time if `showTimezone` is set, and otherwise removes it. */
function applyTimezoneName(options: DateTimeOptions, showTimezone: boolean): DateTimeOptions {
  const { timeStyle, hour, minute, second, timeZoneName } = options;
  if (!(timeStyle || hour || minute || second || timeZoneName)) return options;
  const fields = timeStyle ? applyPresets(options) : options;
  if (showTimezone) return { ...fields, timeZoneName: fields.timeZoneName ?? 'short' };
  const { timeZoneName: _, ...withoutTimezone } = fields;
  return withoutTimezone;
}

const normalise = (options: DateTimeOptions, showTimezone: boolean, ignoreTimeZoneHandling: boolean) =>
  applyPresets(ignoreTimeZoneHandling ? options : applyTimezoneName(options, showTimezone));

/** Returns the options for `Intl` to format a date or a time. A style given as a string applies to the date. */
export const getIntlDateOptions = (
  options: DateTimeOptions | DateTimeStyle,
  showTimezone: boolean,
  ignoreTimeZoneHandling = false,
): DateTimeOptions =>
  normalise(
    typeof options === 'string' ? { dateStyle: options } : options,
    showTimezone,
    ignoreTimeZoneHandling,
  );

/** Returns the options for `Intl` to format a date with its time. A style given as a string applies to both. */
export const getIntlDateTimeOptions = (
  options: DateTimeOptions | DateTimeStyle,
  showTimezone: boolean,
  ignoreTimeZoneHandling = false,
): DateTimeOptions =>
  normalise(
    typeof options === 'string' ? { dateStyle: options, timeStyle: options } : options,
    showTimezone,
    ignoreTimeZoneHandling,
  );
