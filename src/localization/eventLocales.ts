const localeIds = new Map([
  ['bg-BG', 1026],
  ['cs-CZ', 1029],
  ['da-DK', 1030],
  ['de-DE', 1031],
  ['el-GR', 1032],
  ['en-US', 1033],
  ['es-ES', 3082],
  ['fi-FI', 1035],
  ['fr-CA', 3084],
  ['fr-FR', 1036],
  ['hr-HR', 1050],
  ['hu-HU', 1038],
  ['it-IT', 1040],
  ['ja-JP', 1041],
  ['ko-KR', 1042],
  ['nb-NO', 1044],
  ['nl-NL', 1043],
  ['pl-PL', 1045],
  ['pt-BR', 1046],
  ['pt-PT', 2070],
  ['ro-RO', 1048],
  ['ru-RU', 1049],
  ['sk-SK', 1051],
  ['sl-SI', 1060],
  ['sr-RS', 2074],
  ['sv-SE', 1053],
  ['th-TH', 1054],
  ['tr-TR', 1055],
  ['uk-UA', 1058],
  ['vi-VN', 1066],
  ['zh-CHT', 31748],
  ['zh-CN', 2052],
  ['zh-Hans', 2052],
  ['zh-Hant', 31748],
]);

/** Returns the locale's number in event documents, a Windows locale id. */
export const getLocaleId = (cultureCode: string | null | undefined): number | null =>
  localeIds.get(cultureCode ?? '') ?? null;

/**
 * Returns the culture code in lower case. All codes for Chinese are replaced by the one for their script, and "zh"
 * alone stands for Traditional Chinese.
 */
function normalise(cultureCode: string): string {
  const code = cultureCode.toLowerCase();
  if (/^zh($|-(hant|cht|tw|hk|mo))/.test(code)) return 'zh-hant';
  return /^zh-(hans|chs|cn|sg)/.test(code) ? 'zh-hans' : code;
}

const getLanguage = (cultureCode: string): string | undefined => cultureCode.toLowerCase().split('-')[0];

/**
 * Returns the event's locale for a language tag, or for the first tag of a list such as "fr-CA,fr;q=0.9". Looks for
 * the same culture, then for the same language. Returns null if the event has only one locale, and so offers no
 * choice.
 */
export function getLocale<EventLocale extends { cultureCode: string }>(
  locales: EventLocale[],
  languageTags: string,
): EventLocale | null {
  if (locales.length < 2) return null;
  const [wanted = ''] = languageTags.split(',');
  return (
    locales.find(({ cultureCode }) => normalise(cultureCode) === normalise(wanted)) ??
    locales.find(({ cultureCode }) => getLanguage(cultureCode) === getLanguage(wanted)) ??
    null
  );
}
