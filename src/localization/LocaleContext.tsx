import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { createLocaleToolkit, type LocaleState, type LocaleToolkit } from './localeToolkit';
import { DEFAULT_LOCALE } from './strings';
import { createTranslate } from './translate';

/** Locale settings of the nearest provider. Without one, texts are English, and times are in the device's zone. */
export const LocaleContext = createContext<LocaleState>({});

interface Props extends Omit<LocaleState, 'timezoneLabels'> {
  shortTimezoneLabel?: string;
  longTimezoneLabel?: string;
  children: ReactNode;
}

export function LocaleProvider({
  locale,
  eventTimezone,
  eventStartDate,
  deviceTimezone,
  timezonePreference,
  canAdjustTimezone,
  selectedTimezone,
  shortTimezoneLabel,
  longTimezoneLabel,
  stringsDictionary,
  showTimezone,
  localeFormattingKey,
  children,
}: Props) {
  const state = useMemo(
    () => ({
      locale,
      eventTimezone,
      eventStartDate,
      deviceTimezone,
      timezonePreference,
      canAdjustTimezone,
      selectedTimezone,
      timezoneLabels: eventTimezone
        ? { [eventTimezone]: { short: shortTimezoneLabel, long: longTimezoneLabel } }
        : undefined,
      stringsDictionary,
      showTimezone,
      localeFormattingKey,
    }),
    [
      locale,
      eventTimezone,
      eventStartDate,
      deviceTimezone,
      timezonePreference,
      canAdjustTimezone,
      selectedTimezone,
      shortTimezoneLabel,
      longTimezoneLabel,
      stringsDictionary,
      showTimezone,
      localeFormattingKey,
    ],
  );
  return <LocaleContext value={state}>{children}</LocaleContext>;
}

const NO_STRINGS = {};

/**
 * Returns the functions of the nearest provider to translate texts and to format numbers and dates. `translate` stays
 * the same function until the language or its texts change.
 */
export function useLocale(): LocaleToolkit {
  const state = useContext(LocaleContext);
  const { locale = DEFAULT_LOCALE, stringsDictionary = NO_STRINGS } = state;
  const translate = useMemo(() => createTranslate(locale, stringsDictionary), [locale, stringsDictionary]);
  return useMemo(() => createLocaleToolkit(state, translate), [state, translate]);
}
