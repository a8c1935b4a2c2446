/*
 * Expands a short description of an event into the full set of documents, plus a summary and the
 * access data. Keys in the description become ids through one helper, so a session and its room,
 * track and speakers end up with matching ids. Local times go through an event clock that is set
 * by the context's current time, so the event moves along with the day. While the documents are
 * built, second-language texts are gathered on the side and added as translation documents at the
 * end.
 */
import { createEventClock } from './eventClock';
import { getCountryName } from './getCountryName';
import { createStableGuid, DEFAULT_APP_ID } from './ids';
import type { DemoAttendee, DemoEvent, EnvironmentName, SeedContext, SeedDocument } from './types';

/** A text for all languages, or its versions in the event's first and second language. */
type Text = string | readonly [text: string, translation: string];

/**
 * The culture code marks locales and translations, whereas localeId is the numeric id that goes
 * into the event and its summary.
 */
export interface SeedLanguage {
  cultureCode: string;
  localeId: number;
  name: string;
}

export const english: SeedLanguage = { cultureCode: 'en-US', localeId: 1033, name: 'English' };
export const german: SeedLanguage = { cultureCode: 'de-DE', localeId: 1031, name: 'Deutsch' };

export interface CompactSpeaker {
  firstName: string;
  lastName: string;
  title: Text;
  company: string;
  biography: Text;
}

/**
 * The room, track and speakers have to be keys of the event's records. Nothing here checks them:
 * an unknown key still yields an id, but one that no document has.
 */
export interface CompactSession {
  name: Text;
  description: Text;
  /**
   * Counts from 1, the event's first day.
   */
  day: number;
  /**
   * Local time at the venue, such as 09:30. The same goes for the end, which falls on the same
   * day.
   */
  from: string;
  to: string;
  room: string;
  track: string;
  speakers?: string[];
  isFeatured?: boolean;
}

/** An event with a programme and little else. Sessions refer to rooms, tracks and speakers by their keys. */
export interface CompactEvent {
  /**
   * Goes into all derived ids and the picture paths, so a different key gives the event's rooms,
   * tracks, speakers and sessions new ids.
   */
  key: string;
  /**
   * Used as it is, not derived from the key. Several documents of different types share it.
   */
  id: string;
  environment?: EnvironmentName;
  title: Text;
  description: Text;
  venue: Text;
  /**
   * All of these fields are copied into the Event document, so a field added here appears there
   * too.
   */
  place: {
    city: string;
    countryCode: string;
    zoneId: string;
    timezone: number;
    latitude: number;
    longitude: number;
  };
  /** The event's default language first. */
  languages?: [SeedLanguage, ...SeedLanguage[]];
  /**
   * Sets the end date, which is 20:00 local time on this day. Sessions do not extend it.
   */
  days: number;
  /** Which day of the event today is. Day 1 is the first, so 0 and less are days before the event. */
  today: number;
  themeTemplate: string;
  /**
   * The key in capitals becomes the room's code: hall1 turns into HALL1. Only the first version of
   * a room's name is used.
   */
  rooms: Record<string, Text>;
  /**
   * Translations of track names go to the account's translations, not to the event's.
   */
  tracks: Record<string, Text>;
  /**
   * The order matters: it sets each speaker's position, and the first three are featured.
   * JavaScript lists keys that are whole numbers before all others, so such keys would not keep
   * their place.
   */
  speakers: Record<string, CompactSpeaker>;
  sessions: CompactSession[];
  access?: DemoEvent['access'];
  hasSingleSignOn?: boolean;
  /**
   * These replace the defaults one top-level field at a time. A moreTab given here, for example,
   * replaces the whole default moreTab, including its page groups.
   */
  settings?: Record<string, unknown>;
  /**
   * Applied last, so these can also replace the values derived from access, such as visibility.
   */
  mobileSettings?: Record<string, unknown>;
  attendees?: DemoAttendee[];
}

/**
 * Without further details, an event needs no login, is in English only and has no attendees.
 */
export function createCompactEvent(context: SeedContext, event: CompactEvent): DemoEvent {
  const { key, id: eventId, title, description, venue, place, days, today } = event;
  const { access = { isLoginRequired: false }, languages = [english], attendees = [] } = event;
  const clock = createEventClock({ now: context.now, zoneId: place.zoneId, today });
  // The same kind and name have to give the same id each time, because references are made by
  // calling this again and not by looking up the document.
  const id = (kind: string, name: string) => createStableGuid(key, kind, name);
  const picture = (path: string) => `${context.origin}/pictures/${path}.png`;
  // Both are local times at the venue, converted to UTC strings by the clock.
  const startDate = clock.at(1, '08:00');
  const endDate = clock.at(days, '20:00');
  const [language] = languages;
  const accountId = id('account', key);

  // Both collectors have to exist before the documents, since add is called while the list below
  // is evaluated.
  const translations = new Translations();
  const accountTranslations = new Translations();

  const documents: SeedDocument[] = [
    {
      type: 'Event',
      id: eventId,
      title: translations.add(eventId, 'title', title),
      description: translations.add(eventId, 'description', description),
      location: translations.add(eventId, 'event_location_010', venue),
      startDate,
      endDate,
      ...place,
      cultureCode: language.cultureCode,
      languageId: language.localeId,
      areAllSessionsIncluded: false,
      plexaSSOEvent: event.hasSingleSignOn ?? false,
    },
    {
      type: 'EventMobileSettings',
      id: eventId,
      eventId,
      appId: DEFAULT_APP_ID,
      loginRequired: access.isLoginRequired,
      showTerms: false,
      visibility: access.accessCode ? 'public_locked' : 'public_unlocked',
      ...event.mobileSettings,
    },
    {
      type: 'EventAppConfig',
      id: eventId,
      eventId,
      frameworkVersion: 10,
      themeTemplate: event.themeTemplate,
      features: { MY_SCHEDULE: { isEnabled: true }, ATTENDEE_LIST: { isEnabled: true } },
      customPages: {},
      settings: {
        bottomNavMode: 'primaryAsBackground',
        eventImageUrl: picture(`covers/${key}`),
        eventImageUrlOptimized: picture(`covers/${key}`),
        eventSplashImageUrl: picture(`covers/${key}-splash`),
        eventSplashImageUrlOptimized: picture(`covers/${key}-splash`),
        defaultProfileVisibility: true,
        moreTab: {
          showAboutInfo: true,
          showEventLocation: true,
          pageGroups: [
            { id: '00000000-0000-0000-0000-000000000000', name: 'default', pages: ['speakers', 'attendees'] },
          ],
        },
        ...event.settings,
      },
    },
    {
      type: 'EventFeatures',
      id: eventId,
      eventId,
      mobileApp: { livePolling: false, sessionQa: false },
      onsite: { leadRetrieval: false },
      planning: { speakers: true },
    },
    {
      type: 'Account',
      id: accountId,
      mappingId: id('account mapping', key),
      hideMobileAppZoziraFooter: false,
    },
    ...languages.map(({ cultureCode, localeId, name }, index) => ({
      type: 'EventLocale',
      id: id('locale', cultureCode),
      eventId,
      localeId,
      languageCountry: name,
      languageName: name,
      cultureCode,
      isDefault: index === 0,
    })),
    ...Object.entries(event.rooms).map(([room, name]) => ({
      type: 'Location',
      id: id('location', room),
      eventId,
      name: original(name),
      code: room.toUpperCase(),
      hasSessions: true,
    })),
    ...Object.entries(event.tracks).map(([track, name]) => ({
      type: 'Category',
      id: id('category', track),
      eventId,
      name: accountTranslations.add(id('category', track), 'name', name),
    })),
    ...Object.entries(event.speakers).map(([speaker, { title: role, biography, ...person }], index) => ({
      type: 'Speaker',
      id: id('speaker', speaker),
      eventId,
      ...person,
      title: translations.add(id('speaker', speaker), 'title', role),
      biography: translations.add(id('speaker', speaker), 'biography', biography),
      profileImage: picture(`people/${key}-${speaker}`),
      isFeaturedSpeaker: index < 3,
      order: index + 1,
    })),
    ...event.sessions.map((session, index): SeedDocument => {
      // The id comes from the position in the list. Inserting a session in the middle gives all
      // later ones a different id, whereas appending one leaves the others as they are.
      const sessionId = id('session', String(index));
      return {
        type: 'Session',
        id: sessionId,
        eventId,
        name: translations.add(sessionId, 'name', session.name),
        description: translations.add(sessionId, 'description', session.description),
        startTime: clock.at(session.day, session.from),
        endTime: clock.at(session.day, session.to),
        locationId: id('location', session.room),
        locationName: original(event.rooms[session.room] ?? ''),
        categoryId: id('category', session.track),
        speakers: (session.speakers ?? []).map((speaker) => id('speaker', speaker)),
        isIncluded: false,
        isFeaturedSession: session.isFeatured ?? false,
        hasFees: false,
        isOpenForPlexa: true,
        isOpenForRegistration: true,
        displayOnAgenda: true,
        associatedRegistrationTypes: [],
      };
    }),
  ];

  // Texts have at most two versions, so only the second language gets translations. A third would
  // get a locale document and nothing more.
  const second = languages[1]?.cultureCode;
  if (second) {
    // This has to come after the list above, which fills the entries. They are stored in a field
    // named after the language, such as de-DE.
    documents.push(
      { type: 'EventTranslation', id: `${eventId}/${second}`, eventId, [second]: translations.entries },
      { type: 'AccountTranslation', id: `${accountId}/${second}`, [second]: accountTranslations.entries },
    );
  }

  // The summary repeats data from the Event document in the default language, with the country's
  // name in place of its code.
  return {
    id: eventId,
    environment: event.environment ?? 'production',
    summary: {
      title: original(title),
      description: original(description),
      startDate,
      endDate,
      localeId: language.localeId,
      location: original(venue),
      city: place.city,
      countryName: getCountryName(place.countryCode),
      eventImageUrl: picture(`covers/${key}`),
    },
    access,
    documents,
    attendees,
  };
}

/** Collects the texts in the event's second language, by the id of the entity that they belong to. */
class Translations {
  /**
   * Maps an entity's id to its translated fields, for example a speaker's id to a title and a
   * biography.
   */
  readonly entries: Record<string, Record<string, string>> = {};

  /** Stores the text's translation, if there is one. Returns the text in the event's default language. */
  add(entityId: string, field: string, text: Text): string {
    // Merges with the fields already stored, so that a session's description does not drop its
    // name. A plain string is valid for all languages and leaves no entry.
    if (typeof text !== 'string') this.entries[entityId] = { ...this.entries[entityId], [field]: text[1] };
    return original(text);
  }
}

/**
 * The pair 'Hall' and 'Saal' gives 'Hall', the version in the default language.
 */
function original(text: Text): string {
  return typeof text === 'string' ? text : text[0];
}
