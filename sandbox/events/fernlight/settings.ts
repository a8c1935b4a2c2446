/*
 * Assembles the three documents that configure the event app: access, available features, and the
 * app's look and content. All three use the event id as their id, so their type tells them apart.
 * The large app configuration combines the theme, the list of features, the custom pages and the
 * result of banners, which is spread into it. Much of it is held together by ids and names that
 * occur in several places, such as a page's id in the menu, in the page itself and in its
 * visibility rule.
 */
import { DEFAULT_APP_ID } from '../ids';
import { richText } from '../richText';
import type { SeedDocument } from '../types';
import type { Forum } from './forum';
import { registrationTypes } from './registration';

/**
 * Other settings refer to these colours by name: liveDisplay selects 'primary', and bottomNavMode
 * is 'primaryAsBackground'. Renaming a key here means changing those strings as well.
 */
export const theme = {
  colors: {
    primary: '#1F4D3A',
    secondary: '#B4532A',
    add1: '#F2C14E',
    add2: '#F4F1E8',
    add3: '#DCE5DA',
    mood: '#FFFFFF',
    safeMode: true,
    platform: {
      surface1: '#FFFFFF',
      surface2: '#1A2026',
      background1: '#FFFFFF',
      background2: '#F8F8F8',
      notification: '#D11F19',
      disabled: '#EFEFEF',
      onLight: '#1A2026',
      onLight10Grayscale: '#E1E6EA',
      onDark: '#FFFFFF',
      errorOnDark: '#FFFFFF',
      errorOnLight: '#AD5900',
      gameStats: '#098529',
    },
  },
};

/**
 * Each name becomes a key with isEnabled true in the app configuration. A feature that isn't
 * listed is absent there rather than set to false. Order has no effect, and a duplicate would
 * merge into one key.
 */
const switchedOn = [
  'ADMISSION_ITEMS',
  'APPOINTMENTS',
  'ATTENDEE_CONNECTIONS',
  'ATTENDEE_LIST',
  'ATTENDEE_PROFILE',
  'COMMUNITY_HUB',
  'CUSTOM_CARDS_PAGES',
  'EVENT_AND_SESSION_FEEDBACK',
  'EVENT_APP_SELF_CHECKIN',
  'EXHIBITOR_ATTACHMENTS',
  'EXHIBITOR_CATEGORIES',
  'EXHIBITOR_LIST',
  'EXHIBITOR_PROFILES',
  'GAME',
  'GROUP_MESSAGING',
  'INBOUND_LEADS',
  'LIVE_QA',
  'MATCHMAKING',
  'MESSAGING',
  'MY_BADGE',
  'MY_SCHEDULE',
  'LIVE_STATISTICS',
  'ON_DEMAND_CONTENT_LIBRARY',
  'PLANNER_PUSH_NOTIFICATIONS',
  'POLLS',
  'PROFILE_FIELD_CONTROL',
  'RECOMMENDATIONS',
  'SESSION_CHAT',
  'SIMPLE_APPOINTMENTS',
  'SPEAKER_BIO',
  'SPONSORED_SESSIONS',
  'TEXT_DISCUSSIONS',
  'TRAVEL_FLIGHT_ENABLED',
  'TRAVEL_HOTEL_ENABLED',
  'VIDEO_DISCUSSIONS',
  'ZOZIRA_VIDEO_PLAYER',
];

/**
 * Returns the documents in a fixed order, with one of each type. Login is not required in general,
 * nor for schedule, speakers or exhibitors, so the guide can be read without an account; the
 * students' page is instead tied to a registration type.
 */
export function settingsDocuments(forum: Forum): SeedDocument[] {
  // The whole forum is kept as a parameter because banners needs it too.
  const { id, eventId, host, picture } = forum;
  // A page id serves as the key in customPages, as id and pageId within the page, and as an entry
  // in the menu's page groups. Keeping it in a constant makes these four agree; a page left out of
  // the groups would have no entry in that menu.
  const handbook = id('page', 'handbook');
  const food = id('page', 'food');
  // This id also occurs in contentVisibility, which ties the page to the student registration
  // type. The menu lists the page without any such condition, so the restriction rests on that
  // entry alone.
  const students = id('page', 'students');
  // Page descriptions come in two forms: the handbook and food pages pass blocks of style and text
  // through richText, while the students' page has a plain string. The 'venueMap' entry in the
  // default menu group matches the pageId of the floor plan, which is configured apart from the
  // custom pages.
  return [
    {
      type: 'EventMobileSettings',
      id: eventId,
      eventId,
      appId: DEFAULT_APP_ID,
      loginRequired: false,
      showTerms: true,
      visibility: 'public_unlocked',
    },
    {
      type: 'EventFeatures',
      id: eventId,
      eventId,
      mobileApp: { livePolling: true, sessionQa: true },
      onsite: { leadRetrieval: true },
      planning: { speakers: true },
    },
    {
      type: 'EventAppConfig',
      id: eventId,
      eventId,
      frameworkVersion: 10,
      themeTemplate: 'gather',
      theme,
      styles: {},
      features: Object.fromEntries(switchedOn.map((feature) => [feature, { isEnabled: true }])),
      contentVisibility: {
        customPages: [{ id: students, registrationTypeIds: [registrationTypes.student.id] }],
      },
      settings: {
        bottomNavMode: 'primaryAsBackground',
        eventImageUrl: picture('covers/fernlight.png'),
        eventImageUrlOptimized: picture('covers/fernlight.png'),
        eventSplashImageUrl: picture('covers/fernlight-splash.png'),
        eventSplashImageUrlOptimized: picture('covers/fernlight-splash.png'),
        defaultProfileVisibility: true,
        manageProfileEnabled: true,
        badgeEditingEnabled: true,
        isScheduleLoginRequired: false,
        isSpeakerLoginRequired: false,
        isExhibitorLoginRequired: false,
        moreTab: {
          showAboutInfo: true,
          showEventLocation: true,
          pageGroups: [
            {
              id: '00000000-0000-0000-0000-000000000000',
              name: 'default',
              pages: ['speakers', 'attendees', 'exhibitors', 'sponsors', 'games', 'venueMap'],
            },
            { id: id('page group', 'good to know'), name: 'Good to know', pages: [handbook, food, students] },
          ],
        },
      },
      customPages: {
        [handbook]: {
          id: handbook,
          pageId: handbook,
          name: 'Visitor handbook',
          imageAsset: { assetUri: picture('cards/handbook.png'), altText: 'The tiles of the pavilion' },
          pageIcon: 'info_small',
          description: richText([
            ['header-two', 'Getting here'],
            [
              'unstyled',
              `The Fern Pavilion stands at ${host.street}, ${host.city}. Trams stop at the north gate every six minutes; bicycles can be left with the gardener.`,
            ],
            ['header-two', 'House rules'],
            ['unordered-list-item', 'Talk to people you don’t know.'],
            ['unordered-list-item', 'Leave a chair where you would like to find one.'],
            ['unordered-list-item', 'Phones may ring, but only once.'],
          ]),
        },
        [food]: {
          id: food,
          pageId: food,
          name: 'Food and allergies',
          pageIcon: 'location_small',
          description: richText([
            [
              'unstyled',
              'All meals are vegetarian; the yellow counter cooks without gluten, nuts or dairy. Tell us when you collect your badge, or simply ask for Bruno.',
            ],
          ]),
        },
        [students]: {
          id: students,
          pageId: students,
          name: 'Only for students',
          pageIcon: 'lock_medium',
          description:
            'Leftover cake is handed out at the kitchen’s back door, every day at a quarter past four. Pass it on.',
        },
      },
      venueMap: {
        pageId: 'venueMap',
        name: 'Floor plan',
        pageIcon: 'map',
        venueMapImageUrl: picture('floorplans/ground.png'),
      },
      ...banners(forum),
      webConfig: { logoImageOptimized: picture('logos/fernlight.png') },
      liveDisplay: { pageStyle: 'themeColor', themeColorSelected: 'primary', useEventIcon: true },
    },
  ];
}

/** Returns the banners above the list of exhibitors. */
function banners({ id, picture }: Forum) {
  // Each banner id is needed three times: as the key of its content, inside that content, and in
  // its placement.
  const passport = id('banner', 'passport');
  const timber = id('banner', 'timber');
  // The fields are spread last, so a banner can override the left alignment. Their type is just
  // object, which means that the compiler doesn't check the names of template fields such as
  // linkText.
  const banner = (bannerId: string, fields: object) => ({
    id: bannerId,
    bannerId,
    textAlignment: 'LEFT',
    ...fields,
  });
  // Links a banner to a place on a page. The placement holds only the banner's id; title, picture
  // and link stay in pageBanners.
  const placement = (bannerId: string) => {
    // Derived from the banner's id, so a banner has one placement id however often this is called.
    // Showing it on a second page with its own settings would need a further distinguishing key.
    const placementId = id('placement', bannerId);
    return { placementId, bannerId, visibility: 'ALWAYS_VISIBLE' };
  };
  // This order becomes placementOrder: timber comes first, then passport, although pageBanners
  // lists them the other way round.
  const placements = [placement(timber), placement(passport)];
  // Used both as the key of the page entry and as its id, which must agree.
  const pageId = id('banner page', 'exhibitors');
  // The parts form a chain: a page lists placement ids, each placement names a banner id, and that
  // id is a key in pageBanners. Order and lookup table are both made from the placements array, so
  // a new placement there reaches both, but its banner must be added to pageBanners by hand.
  return {
    pageBanners: {
      [passport]: banner(passport, {
        template: 'TEXT_AND_COLOR',
        title: 'Seven stamps, one bicycle bell',
        body: 'Visit seven stands and collect your prize at stand 1.',
      }),
      [timber]: banner(timber, {
        template: 'FULL_IMAGE',
        title: 'Take a house apart at stand 8',
        fontColor: 'white',
        linkText: 'Meet Fibra',
        linkDestination: id('exhibitor', 'fibra'),
        linkDestinationType: 'VIRTUAL_BOOTH',
        exhibitorAttribution: id('exhibitor', 'fibra'),
        imageAsset: {
          assetUri: picture('banners/timber.png'),
          assetUriOptimized: picture('banners/timber.png'),
        },
      }),
    },
    pageBannerPages: {
      [pageId]: {
        id: pageId,
        location: 'EXHIBITOR_LIST',
        locationId: null,
        placementOrder: placements.map(({ placementId }) => placementId),
        placements: Object.fromEntries(placements.map((entry) => [entry.placementId, entry])),
      },
    },
  };
}
