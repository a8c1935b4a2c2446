/**
 * Lists countries and their regions, each with a code, a name and a translation. Country names
 * come from the runtime's `Intl` data, while region names are fixed in the table below.
 */
const countries =
  'AR AT AU BD BE BR CA CH CL CN CO CZ DE DK EE EG ES FI FR GB GH GR HR HU ID IE IL IN IS IT JP KE KR LT LU LV MA MX MY NG NL NO NZ PE PH PL PT RO RS SE SG SI SK TH TR TW UA US UY VN ZA';

/** States and provinces by country. In all other countries, users enter them as text. */
const regions: Record<string, Record<string, string>> = {
  AU: {
    ACT: 'Australian Capital Territory',
    NSW: 'New South Wales',
    NT: 'Northern Territory',
    QLD: 'Queensland',
    SA: 'South Australia',
    TAS: 'Tasmania',
    VIC: 'Victoria',
    WA: 'Western Australia',
  },
  CA: {
    AB: 'Alberta',
    BC: 'British Columbia',
    MB: 'Manitoba',
    NB: 'New Brunswick',
    NS: 'Nova Scotia',
    ON: 'Ontario',
    QC: 'Quebec',
    SK: 'Saskatchewan',
  },
  DE: {
    BE: 'Berlin',
    BW: 'Baden-Württemberg',
    BY: 'Bayern',
    HH: 'Hamburg',
    HE: 'Hessen',
    NI: 'Niedersachsen',
    NW: 'Nordrhein-Westfalen',
    SN: 'Sachsen',
  },
  US: {
    CA: 'California',
    IL: 'Illinois',
    MA: 'Massachusetts',
    NY: 'New York',
    TX: 'Texas',
    WA: 'Washington',
  },
};

/**
 * For countries, the name is English and the translation follows the locale. For regions, both are
 * the same text.
 */
export interface LocalizedLocation {
  locationCode: string;
  locationName: string;
  locationTranslation: string;
}

/**
 * Sorts by the translated name with the rules of the locale, so the order depends on the language:
 * DE is sorted as "Germany" in English, but as "Deutschland" in German.
 */
export function listCountries(locale: string): LocalizedLocation[] {
  return countries
    .split(' ')
    .map((code) => ({
      locationCode: code,
      locationName: getLocalizedCountryName(code, 'en'),
      locationTranslation: getLocalizedCountryName(code, locale),
    }))
    .sort((one, other) => one.locationTranslation.localeCompare(other.locationTranslation, locale));
}

/**
 * A country without an entry gives an empty list, not an error.
 */
export function listRegions(countryCode: string): LocalizedLocation[] {
  return Object.entries(regions[countryCode] ?? {}).map(([locationCode, name]) => ({
    locationCode,
    locationName: name,
    locationTranslation: name,
  }));
}

/**
 * English steps in if the runtime doesn't support the locale. A well-formed code without a name
 * comes back as it is, but a malformed code or locale tag throws a RangeError.
 */
export function getLocalizedCountryName(code: string, locale: string): string {
  return new Intl.DisplayNames([locale, 'en'], { type: 'region' }).of(code) ?? code;
}
