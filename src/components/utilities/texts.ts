/**
 * Returns the part of a language code that the language list shows to distinguish regions, such as "US" for "en-US".
 */
export function getCultureCode(locale?: { cultureCode?: string | null } | null): string | null {
  const parts = locale?.cultureCode?.split('-') ?? [];
  return parts.length > 2 ? null : (parts.at(-1) ?? null);
}

/** Joins the texts of a card or tile into its accessibility label. Leaves out empty texts. */
export const joinTexts = (...texts: (string | undefined)[]): string => texts.filter(Boolean).join(', ');
