export interface EventLocaleDocument {
  cultureCode?: string;
  isDefault?: boolean;
}

/**
 * Returns true if no translation is needed: the event has only one language, or `cultureCode` is the event's default
 * language.
 */
export function checkForTranslation(
  cultureCode: string,
  eventLocales?: EventLocaleDocument[] | null,
): boolean {
  if (!eventLocales || eventLocales.length < 2) return true;
  const defaultLocale = eventLocales.find(({ isDefault }) => isDefault);
  return !defaultLocale || defaultLocale.cultureCode === cultureCode;
}
