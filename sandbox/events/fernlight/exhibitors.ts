/*
 * Holds the exhibitors of the demo event and converts them into documents. One call of
 * `exhibitorDocuments` gives everything: exhibitors with their answers and staff, sponsorship
 * levels, categories, the question about offers and the sponsored sessions. The source data is
 * written from the exhibitor's side, and the lists that run the other way, from a category or a
 * session to its exhibitors, are computed from it. Keys link the parts, and the same kind and key
 * must be used wherever an id is derived.
 */
import type { SeedDocument } from '../types';
import type { Forum } from './forum';
import type { SessionKey } from './programme';

/**
 * The order is the rank: canopy gets 1, branch 2 and leaf 3. A new level belongs at its place in
 * the order, not simply at the end.
 */
const levels = { canopy: 'Canopy Partner', branch: 'Branch Partner', leaf: 'Leaf Partner' } as const;

/**
 * The order here becomes the display order, starting at 1. Categories displayed as `BANNER` also
 * get an id for a banner image, the others get null.
 */
const categories = {
  moving: {
    name: 'Getting around',
    description: 'Everything with wheels, rails or a rudder.',
    display: 'BANNER',
  },
  building: {
    name: 'Building and repairing',
    description: 'Wood, wool, screws and patience.',
    display: 'LOGO',
  },
  growing: {
    name: 'Water, shade and green',
    description: 'Things that grow, and things that hold rain.',
    display: 'LOGO',
  },
  serving: {
    name: 'Tools for town halls',
    description: 'Software and paper that help people.',
    display: 'LOGO',
  },
} as const;

/**
 * The choices of the exhibitor question. The text itself is the key from which a choice's id is
 * derived, so rewording a choice changes its id. The type of `offers` makes the compiler point out
 * exhibitors that still use the old wording.
 */
const needs = ['A pilot street', 'Spare parts', 'Training', 'Second opinion'] as const;

/**
 * What has to be written down for an exhibitor. Everything else, such as the addresses, phone
 * number and image ids, is derived from these fields or from the exhibitor's key.
 */
export interface DemoExhibitor {
  /**
   * Also the source of the website and email address through `toPath`, so names that differ only
   * in punctuation would share them.
   */
  name: string;
  /**
   * The number as text, without leading zeros. It also provides the last two digits of the phone
   * number, so it should have no more than two.
   */
  stand: string;
  /**
   * An exhibitor belongs to exactly one category, so the totals of the categories add up to the
   * number of exhibitors.
   */
  category: keyof typeof categories;
  description: string;
  /**
   * Each offer becomes an answer to the same question, so an exhibitor can have several answers.
   */
  offers: (typeof needs)[number][];
  /**
   * Makes the exhibitor a sponsor. Without a level, `eventSponsor` is false and there is no level
   * id.
   */
  level?: keyof typeof levels;
  /**
   * Featured exhibitors also get a banner image id made from their key; for the others it is null.
   */
  isFeatured?: boolean;
  /** Whether the exhibitor also has a booth on the web. */
  hasVirtualBooth?: boolean;
  /** The keys of the attendees who staff the booth. */
  staff?: string[];
  /**
   * The sessions that the exhibitor sponsors. Several exhibitors may name the same session, and
   * `sponsoredSessions` then collects them in one document.
   */
  sessions?: SessionKey[];
  /**
   * Becomes null in the document if it is left out.
   */
  city?: string;
}

/** The exhibitors by key, with which other demo data refers to them. */
export const exhibitors = {
  spokeAndSons: {
    name: 'Spoke & Sons',
    stand: '1',
    category: 'moving',
    level: 'canopy',
    isFeatured: true,
    hasVirtualBooth: true,
    staff: ['finn'],
    sessions: ['morningRide', 'schoolStreets'],
    offers: ['A pilot street', 'Spare parts'],
    city: 'Weidenau',
    description:
      'Cargo bikes that a grandmother can park. Four generations of mechanics, one phone number, and a workshop on wheels that comes to your depot every second Tuesday.',
  },
  skerryLine: {
    name: 'Skerry Line',
    stand: '2',
    category: 'moving',
    level: 'branch',
    isFeatured: true,
    staff: ['isla'],
    sessions: ['lastBus'],
    offers: ['A pilot street', 'Training'],
    city: 'Fjellhavn',
    description: 'Electric ferries for short hops. Quiet enough to hear the gulls complain.',
  },
  lastmeter: {
    name: 'Lastmeter',
    stand: '3',
    category: 'moving',
    level: 'leaf',
    sessions: ['quietFreight'],
    offers: ['A pilot street'],
    description: 'Delivery hubs the size of a parking space. We count vans that never came.',
  },
  openKerb: {
    name: 'Open Kerb',
    stand: '4',
    category: 'moving',
    isFeatured: true,
    staff: ['niamh'],
    sessions: ['kerbAudit'],
    offers: ['Second opinion', 'Training'],
    description: 'Street audits by people who roll, limp, push and carry.',
  },
  wayword: {
    name: 'Wayword Studio',
    stand: '5',
    category: 'moving',
    staff: ['aiko'],
    offers: ['Second opinion'],
    description: 'Signs that say where the toilet is. Everything else is decoration.',
  },
  tandemTimetables: {
    name: 'Tandem Timetables',
    stand: '6',
    category: 'moving',
    offers: ['Training', 'Second opinion'],
    description: 'Printed timetables that fit in a wallet and survive a wash.',
  },
  softStop: {
    name: 'Softstop',
    stand: '7',
    category: 'moving',
    offers: ['Spare parts'],
    description: 'Bus shelters with a roof that actually shelters, and a bench that actually is one.',
  },
  fibra: {
    name: 'Fibra Structures',
    stand: '8',
    category: 'building',
    level: 'canopy',
    isFeatured: true,
    hasVirtualBooth: true,
    staff: ['oskar'],
    sessions: ['takeApartHomes'],
    offers: ['Second opinion', 'Training'],
    city: 'Brescello',
    description: 'Timber frames up to eleven storeys, screwed, numbered and ready for their second life.',
  },
  warmRooms: {
    name: 'Warm Rooms Alliance',
    stand: '9',
    category: 'building',
    level: 'branch',
    staff: ['mikael'],
    sessions: ['retrofitStreet'],
    offers: ['A pilot street', 'Training'],
    description: 'We insulate streets, not houses. Tea included.',
  },
  repairCommons: {
    name: 'Repair Commons',
    stand: '10',
    category: 'building',
    isFeatured: true,
    sessions: ['firstTea', 'toolLibrary'],
    offers: ['Spare parts', 'Training'],
    description: 'Twenty-six workshops, one rule: nobody leaves without having held a screwdriver.',
  },
  secondPipe: {
    name: 'Second Pipe',
    stand: '11',
    category: 'building',
    staff: ['kofi'],
    offers: ['Spare parts'],
    description: 'Rain flushes the toilet, you drink the good stuff. Plumbing for two waters.',
  },
  kerbstoneExchange: {
    name: 'Kerbstone Exchange',
    stand: '12',
    category: 'building',
    level: 'leaf',
    offers: ['Spare parts', 'A pilot street'],
    description: 'Used granite finds a new street. Delivered by the tonne, chosen by the stone.',
  },
  upwards: {
    name: 'Upwards',
    stand: '13',
    category: 'building',
    staff: ['viktor'],
    offers: ['Second opinion'],
    description: 'Lifts for houses that were never meant to have one.',
  },
  woolworks: {
    name: 'Hillside Woolworks',
    stand: '14',
    category: 'building',
    offers: ['Training'],
    description: 'Insulation that used to be a sheep. The sheep are fine.',
  },
  loudAndClear: {
    name: 'Loud & Clear Acoustics',
    stand: '15',
    category: 'building',
    offers: ['Second opinion'],
    description: 'Classrooms in which the last row hears the joke.',
  },
  shadeworks: {
    name: 'Shadeworks',
    stand: '16',
    category: 'growing',
    level: 'branch',
    isFeatured: true,
    staff: ['yara'],
    sessions: ['shadePatterns', 'coolRoofs'],
    offers: ['A pilot street', 'Training'],
    description: 'Patterns, poles and knots for cool schoolyards. Take a pattern, it is free.',
  },
  canopyOffice: {
    name: 'Canopy Office',
    stand: '17',
    category: 'growing',
    staff: ['jana'],
    sessions: ['treeContracts'],
    offers: ['Training', 'Second opinion'],
    description: 'Street trees with a five-year promise and a watering can with your name on it.',
  },
  polderWorks: {
    name: 'Polder Works',
    stand: '18',
    category: 'growing',
    level: 'leaf',
    staff: ['hugo'],
    sessions: ['roomForWater'],
    offers: ['Second opinion'],
    description: 'Parks that may flood on Tuesdays.',
  },
  rooftopFriends: {
    name: 'Rooftop Friends',
    stand: '19',
    category: 'growing',
    staff: ['dev'],
    sessions: ['sharedRoofs'],
    offers: ['A pilot street', 'Spare parts'],
    description: 'Solar panels for people without a roof of their own.',
  },
  undertow: {
    name: 'Undertow Energy',
    stand: '20',
    category: 'growing',
    sessions: ['heatFromBelow'],
    offers: ['Second opinion'],
    description: 'Heat from sewers, rivers and one very warm bakery.',
  },
  dewline: {
    name: 'Dewline Fountains',
    stand: '21',
    category: 'growing',
    offers: ['Spare parts'],
    description: 'Drinking fountains with a bowl for dogs and a story for children.',
  },
  beesInResidence: {
    name: 'Bees in Residence',
    stand: '22',
    category: 'growing',
    offers: ['Training'],
    description: 'Hives for town halls. The council has 40,000 new members.',
  },
  civicToolshed: {
    name: 'Civic Toolshed',
    stand: '23',
    category: 'serving',
    level: 'canopy',
    isFeatured: true,
    hasVirtualBooth: true,
    staff: ['uma'],
    sessions: ['permitSoftware'],
    offers: ['Training', 'A pilot street'],
    description: 'Permit, parking and playground software, written once and shared by 140 towns.',
  },
  plainCounter: {
    name: 'Plain Counter',
    stand: '24',
    category: 'serving',
    level: 'leaf',
    sessions: ['formsWorkshop', 'plainLetters'],
    offers: ['Training', 'Second opinion'],
    description: 'Bring a letter from an authority. We will translate it into human.',
  },
  fairTender: {
    name: 'Fair Tender',
    stand: '25',
    category: 'serving',
    sessions: ['buyingWell'],
    offers: ['Training'],
    description: 'The one-page tender, now also in large print.',
  },
  ledgerLantern: {
    name: 'Ledger & Lantern',
    stand: '26',
    category: 'serving',
    sessions: ['priceOfABench'],
    offers: ['Second opinion'],
    description: 'Economists who go outside.',
  },
  lotAndVoice: {
    name: 'Lot & Voice',
    stand: '27',
    category: 'serving',
    sessions: ['lotteryDemocracy'],
    offers: ['A pilot street', 'Training'],
    description: 'We run citizens’ assemblies, from the first letter to the last biscuit.',
  },
  evenKeel: {
    name: 'Even Keel Mutual',
    stand: '28',
    category: 'serving',
    level: 'leaf',
    staff: ['quentin'],
    offers: ['Second opinion'],
    description: 'Insurance for street parties, pop-up parks and optimists.',
  },
  plumTree: {
    name: 'Plum Tree Foundation',
    stand: '29',
    category: 'serving',
    staff: ['esther'],
    offers: ['A pilot street'],
    description: 'Small grants, short forms. Decisions within nine days.',
  },
  postcardPress: {
    name: 'Postcard Press',
    stand: '30',
    category: 'serving',
    offers: ['Training'],
    description: 'Consultation by postcard. Ninety per cent of people can find a pen.',
  },
} satisfies Record<string, DemoExhibitor>;

/**
 * A union of the exact keys. This works because `exhibitors` is checked with `satisfies`;
 * declaring it as a `Record<string, DemoExhibitor>` would reduce this type to plain `string`.
 */
export type ExhibitorKey = keyof typeof exhibitors;

/**
 * The only function here that needs to be called to get the documents; it runs the two helpers
 * below itself.
 */
export function exhibitorDocuments(forum: Forum): SeedDocument[] {
  const { id, eventId } = forum;
  // The type argument gives each entry the full `DemoExhibitor` type, so that optional fields can
  // be read even though many entries leave them out.
  const entries = Object.entries<DemoExhibitor>(exhibitors);
  return [
    ...entries.flatMap(([key, exhibitor]) => describeExhibitor(forum, key, exhibitor)),
    ...Object.entries(levels).map(([key, name], index) => ({
      type: 'SponsorshipLevel',
      id: id('sponsorship level', key),
      eventId,
      name,
      rank: index + 1,
    })),
    ...Object.entries(categories).map(([key, { name, description, display }], index) => {
      // Found by searching all exhibitors for each category, so members keep the order in which
      // the exhibitors are written. A category that nobody uses would still get a document, with
      // an empty list and a total of 0.
      const members = entries
        .filter(([, { category }]) => category === key)
        .map(([member]) => id('exhibitor', member));
      // The preview is the first four members. "Getting around" has seven, so `totalAssigned` is 7
      // and the preview ends with Open Kerb. With fewer than four members, the preview is the
      // whole list.
      return {
        type: 'ExhibitorCategory',
        id: id('exhibitor category', key),
        eventId,
        name,
        description,
        displayOrder: index + 1,
        displayType: display,
        bannerImageId: display === 'BANNER' ? `banner-${key}` : null,
        assignedExhibitors: members,
        totalAssigned: members.length,
        previewExhibitors: members.slice(0, 4),
      };
    }),
    {
      type: 'ExhibitorQuestion',
      id: id('exhibitor question', 'offers'),
      questionId: id('exhibitor question', 'offers'),
      eventId,
      questionHtml: '<p>What can visitors get from you?</p>',
      filterEnabled: true,
      filterLabel: 'What you can get',
      ecfIndex: 1,
      choices: needs.map((need) => ({ choiceId: id('exhibitor choice', need), choiceText: need })),
    },
    ...sponsoredSessions(forum, entries),
  ];
}

/**
 * Gives one exhibitor document, one document with all answers, and one more for each member of
 * staff: three for Spoke & Sons, two for an exhibitor without staff.
 */
function describeExhibitor(forum: Forum, key: string, exhibitor: DemoExhibitor): SeedDocument[] {
  const { id, eventId } = forum;
  // The defaults spare the code below from handling missing values. `level`, `city` and
  // `hasVirtualBooth` have none, because their absence is turned into false or null further down.
  const {
    name,
    stand,
    description,
    level,
    isFeatured = false,
    hasVirtualBooth,
    staff = [],
    city,
    offers,
  } = exhibitor;
  // Used for both the exhibitor and its answers, which are told apart by their type, and by the
  // staff documents to point back to the exhibitor.
  const exhibitorId = id('exhibitor', key);
  // Email address, website and virtual booth share this path, so they change together when the
  // name does.
  const site = toPath(name);
  // Padding keeps the phone numbers equally long: stand 7 gives +1 555 0107 and stand 12 gives +1
  // 555 0112. The id of a staff document depends on the attendee alone, so an attendee can staff
  // just one booth; a second one would produce the same id again.
  return [
    {
      type: 'Exhibitor',
      id: exhibitorId,
      eventId,
      name,
      description,
      location: `Stand ${stand}`,
      profileId: `logo-${key}`,
      bannerImageId: isFeatured ? `banner-${key}` : null,
      featured: isFeatured,
      eventSponsor: level !== undefined,
      sponsorOnlyExhibitor: false,
      sponsorshipLevelId: level ? id('sponsorship level', level) : null,
      email: `hello@${site}.example`,
      websiteUrl: forum.website(site),
      workPhone: `+1 555 01${stand.padStart(2, '0')}`,
      city: city ?? null,
      virtualBoothUrl: hasVirtualBooth ? forum.website(`${site}/stand`) : null,
      inboundLeadsEnabled: true,
      attachmentCount: level ? 1 : 0,
      linkCount: 1,
    },
    {
      type: 'ExhibitorAnswer',
      id: exhibitorId,
      eventId,
      answers: offers.map((offer) => ({
        questionId: id('exhibitor question', 'offers'),
        choiceId: id('exhibitor choice', offer),
      })),
    },
    ...staff.map((attendee) => ({
      type: 'ExhibitorStaff',
      id: id('exhibitor staff', attendee),
      eventId,
      exhibitorId,
      attendeeId: id('attendee', attendee),
    })),
  ];
}

/**
 * Turns the sessions listed for each exhibitor into the exhibitors of each session, with one
 * document for each session that has a sponsor. Sessions without one get no document.
 */
function sponsoredSessions({ id, eventId }: Forum, entries: [string, DemoExhibitor][]): SeedDocument[] {
  // A map keeps its keys in the order in which they were first set, so the documents follow the
  // order of the exhibitors and their sessions.
  const sponsorsBySession = new Map<SessionKey, string[]>();
  for (const [key, { sessions = [] }] of entries) {
    for (const session of sessions) {
      // Starts a list at the first sponsor of a session and extends it at later ones. Spoke & Sons
      // comes first and sponsors two sessions, which makes two lists with one id each. Another
      // exhibitor naming one of these sessions would be added behind it, so sponsors are in the
      // order of `exhibitors`.
      sponsorsBySession.set(session, [...(sponsorsBySession.get(session) ?? []), id('exhibitor', key)]);
    }
  }
  // The document takes over the session's id, which is unique here because the map holds each
  // session once.
  return [...sponsorsBySession].map(([session, exhibitorIds]) => ({
    type: 'SponsoredSession',
    id: id('session', session),
    eventId,
    sessionId: id('session', session),
    exhibitorIds,
  }));
}

/** Returns the path of an exhibitor's web pages, such as "spoke-sons" for "Spoke & Sons". */
export function toPath(name: string): string {
  // Lower case has to come first, because the pattern treats capitals as characters to replace:
  // "Spoke & Sons" would otherwise end up as "poke-ons". The `+` turns a whole run such as " & "
  // into one dash, so "Loud & Clear Acoustics" becomes "loud-clear-acoustics". For the same reason
  // there is at most one dash at either end for the last step to remove. Accented letters are
  // replaced as well, and a name without any plain letter or digit gives an empty path.
  return name
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
}
