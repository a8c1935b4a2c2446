/**
 * Gives the English name for a region code, as Ireland for IE.
 */
const countries = new Intl.DisplayNames('en', { type: 'region' });

export const nameCountry = (code: string): string | undefined => countries.of(code);
