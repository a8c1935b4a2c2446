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

/** Writes styles out as fields, which can be combined with a zone name; they take the place of given fields. */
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

/** Times carry a zone name exactly when the attendee is to see one. */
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

/** The fields to format a date or a time with; a style stands for a date. */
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

/** The same, where a style stands for date and time. */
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
