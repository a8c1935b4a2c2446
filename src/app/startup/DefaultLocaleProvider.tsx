import { type ReactNode, useState } from 'react';
import { findBestAvailableLanguage } from '@/localization/deviceLanguage';
import { LocaleProvider } from '@/localization/LocaleContext';
import { allowedLocalesOrLanguages, DEFAULT_LOCALE, strings } from '@/localization/strings';

function readDeviceLanguage() {
  const locale = findBestAvailableLanguage(allowedLocalesOrLanguages) ?? DEFAULT_LOCALE;
  return { locale, stringsDictionary: strings[locale]?.() };
}

/**
 * Provides the texts of all screens outside of events, in the available language that suits the phone's preferred
 * languages best.
 */
export function DefaultLocaleProvider({ children }: { children: ReactNode }) {
  const [language] = useState(readDeviceLanguage);
  return <LocaleProvider {...language}>{children}</LocaleProvider>;
}
