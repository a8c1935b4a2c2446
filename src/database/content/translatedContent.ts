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

// Each override looks the translations up and changes no record. Without a language, the stored texts stay.

type Context = Pick<EventContextValue, 'eventDatabase'>;

type CultureCode = string | null | undefined;

/** The language in which the attendee reads the event, once one is chosen. */
export const getSelectedCultureCode = async (database: EventDatabase): Promise<string | undefined> =>
  (await database.getDocument<{ cultureCode?: string }>('SelectedLocale'))?.cultureCode;

/** What the overrides of cards, pages, banners, floor plans and the game take. */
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

/** A document that is named later wins where two hold the same key. */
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
