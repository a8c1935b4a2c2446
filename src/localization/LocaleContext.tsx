import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { createLocaleToolkit, type LocaleState, type LocaleToolkit } from './localeToolkit';
import { DEFAULT_LOCALE } from './strings';
import { createTranslate } from './translate';

/** Empty until a provider fills it: texts are English then, and times those of the device. */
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

/** The texts and formats of the nearest provider. `translate` stays the same while its language does. */
export function useLocale(): LocaleToolkit {
  const state = useContext(LocaleContext);
  const { locale = DEFAULT_LOCALE, stringsDictionary = NO_STRINGS } = state;
  const translate = useMemo(() => createTranslate(locale, stringsDictionary), [locale, stringsDictionary]);
  return useMemo(() => createLocaleToolkit(state, translate), [state, translate]);
}
