export interface EventLocaleDocument {
  cultureCode?: string;
  isDefault?: boolean;
}

/** Whether the event's own texts are already in this language, so that no translations have to be read. */
export function checkForTranslation(
  cultureCode: string,
  eventLocales?: EventLocaleDocument[] | null,
): boolean {
  if (!eventLocales || eventLocales.length < 2) return true;
  const defaultLocale = eventLocales.find(({ isDefault }) => isDefault);
  return !defaultLocale || defaultLocale.cultureCode === cultureCode;
}
