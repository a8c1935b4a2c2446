/** Translated texts by their resource key. */
export type Texts = Record<string, string | undefined>;

/** Translated texts by the id of the entity that they belong to. */
export type EntityTranslations = Record<string, Texts | null | undefined>;

/** A document or row to translate. It has further fields, which differ by type. */
export interface Translatable {
  id?: string | null;
}

export function isValidResource(value: unknown): boolean {
  if (typeof value === 'string') return value.length > 0;
  return typeof value === 'object' && value !== null && Object.keys(value).length > 0;
}

/** Returns an entity's texts. Ids come from documents: "constructor" must not find an inherited member. */
export const getEntityTexts = (translations: EntityTranslations, id: string | null | undefined): Texts =>
  (id && Object.hasOwn(translations, id) && translations[id]) || {};

/** Returns a copy with the given texts, by field. A field without a translation keeps its own text. */
export function overrideTexts<Item extends object>(item: Item, texts: Texts): Item {
  const translated = Object.entries(texts).filter(([, text]) => typeof text === 'string' && text !== '');
  return Object.assign({}, item, Object.fromEntries(translated));
}

/**
 * Returns only the texts of fields that have a value in the item. A translation may still exist after the original
 * text was deleted.
 */
export function pickFilledFields(item: object, texts: Texts): Texts {
  const fields = item as Record<string, unknown>;
  return Object.fromEntries(Object.entries(texts).filter(([field]) => isValidResource(fields[field])));
}

/** Returns the translated description for `overrideTexts`, if the item has a description. */
export const overrideDescriptionField = (
  item: Translatable,
  translations: EntityTranslations,
  key: string,
): Texts => pickFilledFields(item, { description: getEntityTexts(translations, item.id)[key] });
