/*
 * Looks up translated texts for an event, its account, its custom objects and its exhibitors, and
 * reads the organiser's overrides of the app's texts. Apart from the overrides, these lookups end
 * in findTranslation, which reads one document whose id joins the owner's id and the locale.
 * Event, custom object and exhibitor lookups first compare the language with the event's locales
 * and stop early if the documents' own texts will do. If reading the translation document fails,
 * the error is logged and the caller gets an empty result.
 */
import type { EntityTranslations } from '@/localization/translationsOverrides/texts';
import type { StoredDocument } from '@/platform/documentDatabase/types';
import { Logger } from '@/services/logging/logger';
import { createSharedLoader } from '../batchLoader';
import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { logAndRethrow } from '../logAndRethrow';
import { selectDocuments } from '../queryBuilder';
import { checkForTranslation, type EventLocaleDocument } from './eventLocales';

const logger = new Logger('EventRecordQueries');

export interface LanguageOverrideDocument extends StoredDocument {
  /** Number of the event locale. */
  locale: number;
  resourceId: string;
  text: string;
}

/** Returned if there are no translations to apply: documents keep their own texts. */
const UNTRANSLATED: EntityTranslations = { data: null };

export async function getEventTranslations(
  database: EventDatabase,
  eventId: string,
  locale?: string | null,
): Promise<EntityTranslations> {
  // A missing locale returns before the event's locales are loaded. An event with a single locale
  // ends here too, because checkForTranslation then returns true.
  if (!locale || (await isDefaultLanguage(database, locale))) return UNTRANSLATED;
  return logAndRethrow(
    findEntries(database, 'EventTranslation', eventId, locale),
    logger,
    'getTranslations: Error retrieving translations for',
    { eventId, locale },
  ).catch(() => UNTRANSLATED);
}

/** Returns the translations of session categories. These belong to the account, whatever the event's languages. */
export const getAccountTranslations = (
  database: EventDatabase,
  accountId: string,
  locale: string,
): Promise<EntityTranslations> =>
  logAndRethrow(
    findEntries(database, 'AccountTranslation', accountId, locale),
    logger,
    `queryAccountTranslations: Error retrieving account translations for locale ${locale} and accountId ${accountId}`,
  ).catch(() => ({}));

/** Returns the translations of session categories, from the account that owns the event. */
export async function getCategoryTranslations(
  database: EventDatabase,
  locale: string,
): Promise<EntityTranslations> {
  // The first Account document counts as the owner. Without one, or if it has no id, no
  // translations are queried.
  const [account] = await getAllOfType(database, 'Account');
  return account?.id ? getAccountTranslations(database, account.id, locale) : {};
}

/** Returns the translations of cards, pages, banners, floor plans and the game. */
export async function getCustomObjectTranslation(
  database: EventDatabase,
  eventId?: string | null,
  localeId?: number | string | null,
  cultureCode?: string | null,
): Promise<EntityTranslations> {
  // Both forms of the language are needed: cultureCode for the comparison with the event's
  // locales, localeId for the document id. A localeId of 0 counts as missing.
  if (!eventId || !localeId || !cultureCode) return UNTRANSLATED;
  if (await isDefaultLanguage(database, cultureCode)) return UNTRANSLATED;
  const document = await logAndRethrow(
    findTranslation(database, 'PlexaCustomObjects', eventId, localeId),
    logger,
    'getCustomObjectTranslations: Error retrieving PlexaCustomObjects translations for',
    { eventId, localeId },
  ).catch(() => UNTRANSLATED);
  // A missing document becomes {}, while a failed lookup arrives here as UNTRANSLATED. The whole
  // document is returned, not a field named after the locale as in findEntries.
  return (document ?? {}) as EntityTranslations;
}

/** Returns translated texts for exhibitors. Each key contains the id of the entity that the text belongs to. */
export async function getExhibitorEntitiesTranslations(
  database: EventDatabase,
  eventId: string,
  locale: string,
  documentType: string,
): Promise<Record<string, string>> {
  if (!eventId || !locale || !documentType) return {};
  // Keeping the language check and the lookup in one function puts both under the same logging and
  // catch, so a failure of either gives {}.
  const find = async () =>
    (await isDefaultLanguage(database, locale))
      ? undefined
      : findTranslation(database, documentType, eventId, locale);
  const document = await logAndRethrow(
    find(),
    logger,
    `queryExhibitorTranslations: Error retrieving exhibitor translations for type ${documentType}, locale ${locale} and eventId ${eventId}`,
  ).catch(() => undefined);
  return (document ?? {}) as Record<string, string>;
}

/** Returns the app's own texts that the organiser has changed. */
export const getlanguageOverrides = (
  database: EventDatabase,
  localeId?: number | null,
): Promise<LanguageOverrideDocument[]> => {
  // Without a localeId no condition on the locale is built. Number() is needed because documents
  // store the locale as a number.
  const filter = allOf(equals('type', 'LanguageOverrides'), localeId && equals('locale', Number(localeId)));
  return database.query(selectDocuments(filter).limit(2000).build());
};

const getAllOfType = createSharedLoader((database, type) =>
  database.getDocuments<StoredDocument & EventLocaleDocument>(type),
);

/**
 * True means that no lookup is needed. With en-US as default beside de-DE, en-US gives true and
 * de-DE false; with en-US alone, even de-DE gives true.
 */
const isDefaultLanguage = async (database: EventDatabase, cultureCode: string): Promise<boolean> =>
  checkForTranslation(cultureCode, await getAllOfType(database, 'EventLocale'));

async function findEntries(
  database: EventDatabase,
  documentType: string,
  ownerId: string,
  locale: string,
): Promise<EntityTranslations> {
  const document = await findTranslation(database, documentType, ownerId, locale);
  // The entries sit in a field named after the locale, such as document['de-DE']. A missing
  // document or field gives {}.
  return (document?.[locale] ?? {}) as EntityTranslations;
}

/**
 * The loader takes a single string as key, so type and id are packed as JSON, which keeps them
 * apart whatever characters they contain. Type EventTranslation, owner e1 and locale de-DE give
 * the key ["EventTranslation","e1/de-DE"].
 */
const findTranslation = (
  database: EventDatabase,
  documentType: string,
  ownerId: string,
  locale: string | number,
) => findByTypeAndId(database, JSON.stringify([documentType, `${ownerId}/${locale}`]));

const findByTypeAndId = createSharedLoader(async (database, key): Promise<StoredDocument | undefined> => {
  const [type, id]: [string, string] = JSON.parse(key);
  // The query matches the fields type and id, not the database's own document id, and returns a
  // list. If nothing matches, document is undefined.
  const [document] = await database.query(
    selectDocuments(allOf(equals('type', type), equals('id', id))).build(),
  );
  return document;
});
