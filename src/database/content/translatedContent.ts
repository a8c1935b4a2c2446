import { getLocaleId } from '@/localization/eventLocales';
import { overrideDiscussionObjectTranslation } from '@/localization/translationsOverrides/customObjectOverrides';
import {
  overrideEventTranslations,
  overrideSessionTranslations,
} from '@/localization/translationsOverrides/eventOverrides';
import {
  overrideExhibitorCategoryTranslation,
  overrideExhibitorCustomQuestionFieldTranslation,
  overrideExhibitorSponsorshipLevelTranslation,
  overrideExhibitorTranslation,
  type TranslatableExhibitor,
  type TranslatableQuestion,
} from '@/localization/translationsOverrides/exhibitorOverrides';
import {
  type EntityTranslations,
  getEntityTexts,
  type Texts,
  type Translatable,
} from '@/localization/translationsOverrides/texts';
import type { EventContextValue, EventDatabase } from '../eventDatabase';
import {
  getCategoryTranslations,
  getCustomObjectTranslation,
  getEventTranslations,
  getExhibitorEntitiesTranslations,
} from './translationQueries';

// These functions read the translations, and return translated copies of the records. Without a language, the texts
// stay as they are stored.

type Context = Pick<EventContextValue, 'eventDatabase'>;

type CultureCode = string | null | undefined;

/** Returns the culture code of the language that the user has selected for the event, if any. */
export const getSelectedCultureCode = async (database: EventDatabase): Promise<string | undefined> =>
  (await database.getDocument<{ cultureCode?: string }>('SelectedLocale'))?.cultureCode;

/** Returns the translations of cards, pages, banners, floor plans and the game. */
export const getCustomObjectTexts = (
  database: EventDatabase,
  locale: CultureCode,
): Promise<EntityTranslations> =>
  getCustomObjectTranslation(database, database.eventId, getLocaleId(locale), locale);

export async function overrideEventTranslation<Event extends object>(
  event: Event,
  { eventDatabase }: Context,
  locale: CultureCode,
) {
  const { eventId } = eventDatabase;
  const translations = await getEventTranslations(eventDatabase, eventId, locale);
  return overrideEventTranslations(event, getEntityTexts(translations, eventId));
}

export async function overrideSessionTranslation<
  Session extends Translatable & { categoryId?: string | null },
>(sessions: Session[], { eventDatabase }: Context, locale: CultureCode): Promise<Session[]> {
  if (!locale) return sessions;
  const [ofEvent, ofCategories] = await Promise.all([
    getEventTranslations(eventDatabase, eventDatabase.eventId, locale),
    getCategoryTranslations(eventDatabase, locale),
  ]);
  return sessions.map((session) =>
    overrideSessionTranslations(
      session,
      getEntityTexts(ofEvent, session.id),
      getEntityTexts(ofCategories, session.categoryId),
    ),
  );
}

export const overrideDiscussionsTranslation = async <Discussion extends Translatable>(
  discussion: Discussion,
  { eventDatabase }: Context,
  locale: CultureCode,
): Promise<Discussion> =>
  overrideDiscussionObjectTranslation(discussion, await getCustomObjectTexts(eventDatabase, locale));

/**
 * Creates a function that translates items with the texts of these document types. If two documents have the same
 * key, the later one wins.
 */
const overrideFrom =
  <Least>(documentTypes: string[], override: <Item extends Least>(item: Item, texts: Texts) => Item) =>
  async <Item extends Least>(
    items: Item[],
    { eventDatabase }: Context,
    locale: CultureCode,
  ): Promise<Item[]> => {
    if (!locale) return items;
    const documents = await Promise.all(
      documentTypes.map((type) =>
        getExhibitorEntitiesTranslations(eventDatabase, eventDatabase.eventId, locale, type),
      ),
    );
    return items.map((item) => documents.reduce((translated, texts) => override(translated, texts), item));
  };

export const overrideExhibitorsTranslation = overrideFrom<TranslatableExhibitor>(
  ['ExhibitorTranslation', 'ExhibitorSponsorshipLevelTranslation'],
  overrideExhibitorTranslation,
);

export const overrideExhibitorCategoriesTranslation = overrideFrom<Translatable>(
  ['ExhibitorCategoryTranslation'],
  overrideExhibitorCategoryTranslation,
);

export const overrideExhibitorSponsorshipLevelsTranslation = overrideFrom<Translatable>(
  ['ExhibitorSponsorshipLevelTranslation'],
  overrideExhibitorSponsorshipLevelTranslation,
);

export const overrideExhibitorCustomQuestionFieldsTranslation = overrideFrom<TranslatableQuestion>(
  ['ExhibitorCustomQuestionFieldTranslation'],
  overrideExhibitorCustomQuestionFieldTranslation,
);
