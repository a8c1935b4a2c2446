/**
 * Gives the English name for a region code, as Germany for DE.
 */
const countries = new Intl.DisplayNames('en', { type: 'region' });

export const getCountryName = (code: string): string | undefined => countries.of(code);
