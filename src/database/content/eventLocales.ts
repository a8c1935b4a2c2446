export interface EventLocaleDocument {
  cultureCode?: string;
  isDefault?: boolean;
}

/** True when the event's own texts are in the asked language already, so that no look-up is needed. */
export function checkForTranslation(
  cultureCode: string,
  eventLocales?: EventLocaleDocument[] | null,
): boolean {
  if (!eventLocales || eventLocales.length < 2) return true;
  const defaultLocale = eventLocales.find(({ isDefault }) => isDefault);
  return !defaultLocale || defaultLocale.cultureCode === cultureCode;
}
