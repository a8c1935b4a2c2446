/** What tells a language's regions apart in the language list: "US" of "en-US". */
export function getCultureCode(locale?: { cultureCode?: string | null } | null): string | null {
  const parts = locale?.cultureCode?.split('-') ?? [];
  return parts.length > 2 ? null : (parts.at(-1) ?? null);
}

/** What screen readers say for a card or tile: its texts, without the empty ones. */
export const joinTexts = (...texts: (string | undefined)[]): string => texts.filter(Boolean).join(', ');
