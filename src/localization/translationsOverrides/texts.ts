/** Translated texts by their resource key. */
export type Texts = Record<string, string | undefined>;

/** Texts by the id of what they describe. */
export type EntityTranslations = Record<string, Texts | null | undefined>;

/** A document or a row. It holds much more than what is translated. */
export interface Translatable {
  id?: string | null;
}

export function isValidResource(value: unknown): boolean {
  if (typeof value === 'string') return value.length > 0;
  return typeof value === 'object' && value !== null && Object.keys(value).length > 0;
}

/** Ids come from documents: none may find what every object inherits. */
export const getEntityTexts = (translations: EntityTranslations, id: string | null | undefined): Texts =>
  (id && Object.hasOwn(translations, id) && translations[id]) || {};

/** A copy with the given texts, by field. A field keeps its own text where the translation has none. */
export function overrideTexts<Item extends object>(item: Item, texts: Texts): Item {
  const translated = Object.entries(texts).filter(([, text]) => typeof text === 'string' && text !== '');
  return Object.assign({}, item, Object.fromEntries(translated));
}

/** Only for the fields that the item has filled in: a translation can outlive the text that it was made of. */
export function pickFilledFields(item: object, texts: Texts): Texts {
  const fields = item as Record<string, unknown>;
  return Object.fromEntries(Object.entries(texts).filter(([field]) => isValidResource(fields[field])));
}

/** The translated description of an item that has one, to be put in by `overrideTexts`. */
export const overrideDescriptionField = (
  item: Translatable,
  translations: EntityTranslations,
  key: string,
): Texts => pickFilledFields(item, { description: getEntityTexts(translations, item.id)[key] });
