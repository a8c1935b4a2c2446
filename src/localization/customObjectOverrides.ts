/** What the planner has set up in the app, in another language: texts by resource key, by object id. */
type Translations = Record<string, Record<string, string> | null | undefined>;

/** Stored settings hold much more than the texts that are translated here. */
interface Named {
  name?: string;
}

interface CustomPage extends Named {
  description?: unknown;
}

interface AppSettings {
  moreTab?: { pageGroups?: (Named & { id: string })[] };
}

/**
 * Null and undefined count as empty, so callers need no check of their own.
 */
const hasFields = (value: object | null | undefined): boolean => Object.keys(value ?? {}).length > 0;

/**
 * A missing, empty or non-string name returns the same object. Otherwise the result is a shallow
 * copy, so the stored item is never changed.
 */
const rename = <Item extends Named>(item: Item, name: string | undefined): Item =>
  name && typeof name === 'string' ? { ...item, name } : item;

export function overrideAppConfigSettings<Settings extends AppSettings>(
  settings: Settings,
  translations: Translations,
): Settings {
  const { moreTab } = settings;
  // Without page groups or translations, the caller gets back the very object it passed in.
  if (!Array.isArray(moreTab?.pageGroups) || !hasFields(translations)) return settings;
  const pageGroups = moreTab.pageGroups.map((group) =>
    rename(group, translations[group?.id]?._section_name__resx),
  );
  return { ...settings, moreTab: { ...moreTab, pageGroups } };
}

export const overrideVenueMap = <VenueMap extends Named>(
  venueMap: VenueMap,
  translations: Translations,
  eventId: string,
): VenueMap => rename(venueMap, translations[eventId]?._venueMap_Name__resx);

export const overrideCustomPages = <Page extends CustomPage>(
  pages: Record<string, Page>,
  translations: Translations,
): Record<string, Page> =>
  Object.fromEntries(
    Object.entries(pages).map(([key, page]) => {
      // The page's key in the record is the object id here. Without texts for that key, or without
      // a page, the entry passes through as it is.
      const texts = translations[key];
      if (!texts || !page) return [key, page];
      const description = translateRichText(page.description, texts._customPages_Description__resx);
      return [key, { ...rename(page, texts._customPages_Name__resx), description }];
    }),
  );

/** A translation holds the whole rich text as JSON, or plain text. */
function translateRichText(original: unknown, translation: string | undefined): unknown {
  // An original without visible text stays as it is, even if a translation exists.
  if (!translation || !hasText(original)) return original;
  try {
    return JSON.parse(translation);
  } catch {
    // Plain text such as "Welcome" is not valid JSON, so `JSON.parse` throws and the text itself
    // becomes the description.
    return translation;
  }
}

/**
 * Blocks that hold only spaces don't count: a single block with the text "  " gives false, as does
 * a missing or malformed block list.
 */
function hasText(richText: unknown): boolean {
  const { content } = (richText ?? {}) as { content?: { blocks?: { text?: string }[] } };
  const blocks = Array.isArray(content?.blocks) ? content.blocks : [];
  return blocks.some((block) => typeof block?.text === 'string' && block.text.trim());
}
