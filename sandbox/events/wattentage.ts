/*
 * Builds a bilingual event in two stages. `createCompactEvent` first turns the constant `event`
 * into documents; `createWattentage` then adds what this input leaves out, namely the content of a
 * custom page, its English translation and new titles for the speaker list. The ids of the page
 * and its group are computed once when the module loads, and they tie the navigation, the page and
 * the translations together.
 */
import { type CompactEvent, createCompactEvent, english, german } from './compactEvent';
import { createStableGuid } from './ids';
import { richText } from './richText';
import type { DemoEvent, SeedContext, SeedDocument } from './types';

export const WATTENTAGE_ID = '6d2f80b1-95ce-4e3a-a7d4-3b8c1f5e09a6';
/**
 * Used in three places: the page group that lists the page, the page itself and its translation.
 * All have to use this constant, or the menu entry or the English text would no longer find its
 * page. It must also stay above `event`, which reads it while the module loads.
 */
const welcomePage = createStableGuid('wattentage', 'page', 'welcome');
const packingPages = createStableGuid('wattentage', 'page group', 'packing');

/**
 * Texts given as a pair follow the order of `languages`, German first and English second; swapping
 * the languages would mean swapping every pair. A plain string, such as a company name, has no
 * separate translation. The walk on day 2 runs from 08:00 to 20:00 and overlaps the two indoor
 * sessions, which keeps something on for twelve hours of the current day.
 */
const event: CompactEvent = {
  key: 'wattentage',
  id: WATTENTAGE_ID,
  environment: 'production-eu',
  languages: [german, english],
  title: ['Wattentage', 'Mudflat Days'],
  description: [
    'Drei Tage zwischen Ebbe und Flut: Forschung zum Anfassen, Wanderungen auf dem Meeresgrund und Fischbrötchen in der Mittagspause.',
    'Three days between the tides: research you can touch, walks on the sea floor and fish rolls for lunch.',
  ],
  venue: ['Altes Packhaus', 'Old Packhouse'],
  place: {
    city: 'Norderhaven',
    countryCode: 'DE',
    zoneId: 'Europe/Berlin',
    timezone: 95,
    latitude: 54.4736,
    longitude: 8.8722,
  },
  days: 3,
  today: 2,
  themeTemplate: 'capital',
  rooms: {
    speicher: ['Speicher', 'Loft'],
    diele: ['Große Diele', 'Great Hall'],
    deich: ['Treffpunkt am Deich', 'Meeting point on the dyke'],
  },
  tracks: {
    forschung: ['Forschung', 'Research'],
    draussen: ['Draußen', 'Outdoors'],
    miteinander: ['Miteinander', 'Together'],
  },
  speakers: {
    wiebke: {
      firstName: 'Wiebke',
      lastName: 'Harmsen-Thode',
      title: ['Wattführerin', 'Mudflat guide'],
      company: 'Schutzstation Norderhaven',
      biography: [
        'Wiebke geht seit ihrem sechsten Lebensjahr zu Fuß zur Nachbarinsel. Sie kennt jeden Priel beim Vornamen.',
        'Wiebke has walked to the neighbouring island since she was six. She is on first-name terms with every tidal creek.',
      ],
    },
    jannis: {
      firstName: 'Jannis',
      lastName: 'Kollberg',
      title: ['Meeresbiologe', 'Marine biologist'],
      company: 'Institut für Küstenkunde',
      biography: [
        'Jannis zählt Würmer, und zwar alle. Sein Rekord liegt bei 4.212 auf einem Quadratmeter.',
        'Jannis counts worms, all of them. His record is 4,212 in a single square metre.',
      ],
    },
    aylin: {
      firstName: 'Aylin',
      lastName: 'Demirtas-Voss',
      title: ['Deichgräfin', 'Dyke reeve'],
      company: 'Deichverband Nord',
      biography: [
        'Aylin ist für 38 Kilometer Deich und 1.100 Schafe verantwortlich. Die Schafe sehen das anders.',
        'Aylin is in charge of 38 kilometres of dyke and 1,100 sheep. The sheep disagree.',
      ],
    },
  },
  sessions: [
    {
      name: ['Moin! Ankommen mit Tee', 'Moin! Arrive and have tea'],
      description: ['Kluntje, Sahne, nicht umrühren.', 'Rock sugar, cream, and do not stir.'],
      day: 1,
      from: '09:00',
      to: '10:00',
      room: 'diele',
      track: 'miteinander',
    },
    {
      name: ['Was der Wattwurm den ganzen Tag macht', 'What a lugworm does all day'],
      description: [
        'Er frisst Sand und baut dabei eine Landschaft. Jannis Kollberg zeigt, wie.',
        'It eats sand and builds a landscape on the way. Jannis Kollberg shows how.',
      ],
      day: 1,
      from: '10:30',
      to: '12:00',
      room: 'speicher',
      track: 'forschung',
      speakers: ['jannis'],
      isFeatured: true,
    },
    {
      name: ['Barfuß auf dem Meeresgrund', 'Barefoot on the sea floor'],
      description: [
        'Sechs Kilometer, drei Priele, ein Handtuch. Wir sind vor der Flut zurück.',
        'Six kilometres, three creeks, one towel. We are back before the tide.',
      ],
      day: 2,
      from: '08:00',
      to: '20:00',
      room: 'deich',
      track: 'draussen',
      speakers: ['wiebke'],
      isFeatured: true,
    },
    {
      name: ['Wie hoch muss ein Deich sein?', 'How high must a dyke be?'],
      description: [
        'Eine Frage, drei Antworten und eine lange Nacht im Januar.',
        'One question, three answers and a long night in January.',
      ],
      day: 2,
      from: '11:00',
      to: '12:30',
      room: 'speicher',
      track: 'forschung',
      speakers: ['aylin', 'jannis'],
    },
    {
      name: ['Fischbrötchen und offene Fragen', 'Fish rolls and open questions'],
      description: ['Es gibt auch welche ohne Fisch.', 'There are some without fish, too.'],
      day: 2,
      from: '12:30',
      to: '14:00',
      room: 'diele',
      track: 'miteinander',
    },
    {
      name: ['Schafe zählen für Fortgeschrittene', 'Advanced sheep counting'],
      description: [
        'Mit Aylin Demirtas-Voss auf dem Deich. Wer einschläft, hat gewonnen.',
        'On the dyke with Aylin Demirtas-Voss. Whoever falls asleep wins.',
      ],
      day: 3,
      from: '10:00',
      to: '11:30',
      room: 'deich',
      track: 'draussen',
      speakers: ['aylin'],
    },
    {
      name: ['Abschied bei Hochwasser', 'Farewell at high tide'],
      description: ['Wir winken. Das Meer winkt zurück.', 'We wave. The sea waves back.'],
      day: 3,
      from: '16:00',
      to: '17:00',
      room: 'deich',
      track: 'miteinander',
      speakers: ['wiebke'],
    },
  ],
  settings: {
    moreTab: {
      showAboutInfo: true,
      showEventLocation: true,
      pageGroups: [
        { id: '00000000-0000-0000-0000-000000000000', name: 'default', pages: ['speakers', 'attendees'] },
        { id: packingPages, name: 'Gut zu wissen', pages: [welcomePage] },
      ],
    },
  },
};

/** Creates a demo event in German, with an English translation. */
export function createWattentage(context: SeedContext): DemoEvent {
  // Reads `customPages` and `appTexts`, which are declared further down. That works because the
  // function body runs only when called, after the module has loaded; a call during loading, above
  // those constants, would throw.
  const created = createCompactEvent(context, event);
  // Puts the pages into a copy of the app configuration, replacing any `customPages` it already
  // had. Other documents pass through unchanged.
  const documents = created.documents.map((document) =>
    document.type === 'EventAppConfig' ? { ...document, customPages } : document,
  );
  // The extra texts do not depend on the context, so every call appends the same document objects.
  // A caller that changed one would change it for later events too.
  return { ...created, documents: [...documents, ...appTexts] };
}

/**
 * The key and both id fields hold the same page id. Name and description are the German originals,
 * and the English versions are in `appTexts`. The description is an object here but a JSON string
 * there, so the two cannot simply be copied across.
 */
const customPages = {
  [welcomePage]: {
    id: welcomePage,
    pageId: welcomePage,
    name: 'Packliste',
    pageIcon: 'info_small',
    description: richText([
      ['unstyled', 'Gummistiefel, Handtuch, Mütze. Und eine zweite Mütze für den Wind.'],
    ]),
  },
};

/** Translations of the organiser's custom page and page group, and another title for the app's list of speakers. */
const appTexts: SeedDocument[] = [
  {
    type: 'PlexaCustomObjects',
    id: `${WATTENTAGE_ID}/${english.localeId}`,
    eventId: WATTENTAGE_ID,
    [packingPages]: { _section_name__resx: 'Good to know' },
    [welcomePage]: {
      _customPages_Name__resx: 'What to pack',
      _customPages_Description__resx: JSON.stringify(
        richText([['unstyled', 'Rubber boots, a towel, a hat. And a second hat for the wind.']]),
      ),
    },
  },
  override(german.localeId, 'Unsere Leute'),
  override(english.localeId, 'Our people'),
];

/**
 * The id is made from the locale alone, which gives the German and the English title different
 * ids. A second text in the same locale would get the same id as the first, so overriding another
 * resource needs its name in the id as well. As a function declaration it can already be called by
 * `appTexts` above.
 */
function override(locale: number, text: string): SeedDocument {
  return {
    type: 'LanguageOverrides',
    id: createStableGuid('wattentage', 'text', String(locale)),
    eventId: WATTENTAGE_ID,
    locale,
    resourceId: 'SpeakerList-Title',
    text,
  };
}
