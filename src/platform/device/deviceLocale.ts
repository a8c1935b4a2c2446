import { getLocales } from 'expo-localization';

/** The languages that the user chose for the device, the preferred one first, as in "de-AT" or "zh-Hant-TW". */
export const getPreferredLocales = (): string[] => getLocales().map(({ languageTag }) => languageTag);
