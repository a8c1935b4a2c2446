import { DISCUSSIONS, EVENT_STATUS, PX_CUSTOM_OBJECTS } from './resourceKeys';
import { getParagraphs, type RichText, toRichText } from './richTexts';
import {
  type EntityTranslations,
  getEntityTexts,
  overrideDescriptionField,
  overrideTexts,
  pickFilledFields,
  type Translatable,
} from './texts';

const mapValues = <Value>(record: Record<string, Value>, map: (value: Value, key: string) => Value) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, value && map(value, key)]));

interface AppSettings {
  moreTab?: { pageGroups?: Translatable[] };
}

export function overrideAppConfigSettings<Settings extends AppSettings>(
  settings: Settings,
  translations: EntityTranslations,
): Settings {
  const { moreTab } = settings;
  if (!Array.isArray(moreTab?.pageGroups)) return settings;
  const pageGroups = moreTab.pageGroups.map(
    (group) =>
      group &&
      overrideTexts(group, { name: getEntityTexts(translations, group.id)[PX_CUSTOM_OBJECTS.sectionName] }),
  );
  return { ...settings, moreTab: { ...moreTab, pageGroups } };
}

const CARD_GROUPS = ['links', 'linkGalleries', 'videos', 'videoGalleries'] as const;

type CardSet = { quickLinksSettings?: Translatable[] | null } & {
  [Group in (typeof CARD_GROUPS)[number]]?: Record<string, object> | null;
};

/** Translates the quick links and cards of the event guide. `quickLinksKey` is the entry with all links' names. */
function overrideEventGuideSettings<Cards extends CardSet>(
  cards: Cards,
  translations: EntityTranslations,
  stage: (typeof EVENT_STATUS)[keyof typeof EVENT_STATUS],
  quickLinksKey: string,
): Cards {
  const translateQuickLink = (link: Translatable) => {
    const key = [stage, link.id, PX_CUSTOM_OBJECTS.quickLinkName].filter(Boolean).join('.');
    return overrideTexts(link, { name: getEntityTexts(translations, quickLinksKey)[key] });
  };
  const translateCard = (card: object, id: string) => {
    const texts = getEntityTexts(translations, id);
    return overrideTexts(
      card,
      pickFilledFields(card, {
        linkText: texts[PX_CUSTOM_OBJECTS.customCardLinkText],
        name: texts[PX_CUSTOM_OBJECTS.customCardName],
        url: texts[PX_CUSTOM_OBJECTS.customCardsLinkUrl],
      }),
    );
  };

  const translated: CardSet = {};
  if (Array.isArray(cards.quickLinksSettings))
    translated.quickLinksSettings = cards.quickLinksSettings.map((link) => link && translateQuickLink(link));
  for (const name of CARD_GROUPS) {
    const group = cards[name];
    if (group) translated[name] = mapValues(group, translateCard);
  }
  return { ...cards, ...translated };
}

export function overrideHomeSchedulerSettings<
  Settings extends { scheduledCards?: CardSet | null; unscheduledCards?: CardSet | null },
>(settings: Settings, translations: EntityTranslations, eventId: string): Settings {
  const translate = (cards: CardSet) =>
    overrideEventGuideSettings(cards, translations, EVENT_STATUS.None, eventId);
  const { scheduledCards, unscheduledCards } = settings;
  return {
    ...settings,
    ...(scheduledCards && { scheduledCards: translate(scheduledCards) }),
    ...(unscheduledCards && { unscheduledCards: translate(unscheduledCards) }),
  };
}

export const overrideVenueMap = <VenueMap extends object>(
  venueMap: VenueMap,
  translations: EntityTranslations,
  eventId: string,
): VenueMap =>
  overrideTexts(venueMap, { name: getEntityTexts(translations, eventId)[PX_CUSTOM_OBJECTS.venueMapName] });

export const overrideCustomPages = <Page extends { description?: unknown }>(
  pages: Record<string, Page>,
  translations: EntityTranslations,
): Record<string, Page> =>
  mapValues(pages, (page, key) => {
    const texts = getEntityTexts(translations, key);
    const named = overrideTexts(page, { name: texts[PX_CUSTOM_OBJECTS.customPageName] });
    const description = texts[PX_CUSTOM_OBJECTS.customPageDescription];
    return description && hasText(page.description)
      ? { ...named, description: toRichText(description) }
      : named;
  });

const hasText = (richText: unknown): boolean =>
  getParagraphs((richText as RichText | null)?.content).some((paragraph) => paragraph.trim());

export const overrideDiscussionObjectTranslation = <Discussion extends Translatable>(
  discussion: Discussion,
  translations: EntityTranslations,
): Discussion =>
  overrideTexts(discussion, {
    title: getEntityTexts(translations, discussion.id)[DISCUSSIONS.discussionName],
    ...overrideDescriptionField(discussion, translations, DISCUSSIONS.discussionDescription),
  });
