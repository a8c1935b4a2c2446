import type { SeedDocument } from '../types';
import type { Forum } from './forum';

const sections = [
  'surveys',
  'game',
  'appointments',
  'featuredSessions',
  'discussions',
  'featuredSpeakers',
  'featuredSponsors',
  'venueMap',
] as const;

/** Returns the configuration of the event's home page: its cards, their order, and when they are shown. */
export function guideDocument(forum: Forum): SeedDocument {
  const { id, eventId, clock, picture, website } = forum;
  const card = (name: string) => id('card', name);
  const wholeForum = [{ start: clock.at(-60, '00:00'), end: clock.at(30, '00:00') }];
  const web = (name: string, linkText: string, url: string) => ({
    id: card(name),
    name: linkText,
    linkText,
    url,
    type: 'WEB',
    displayOnHome: true,
    thumbnail: picture(`cards/${name}.png`),
  });
  const film = (name: string, linkText: string, displayOnHome = false) => ({
    id: card(name),
    name: 'Watch',
    linkText,
    url: website(`fernlight-films/${name.replace(' ', '-')}`),
    displayOnHome,
    thumbnail: picture(`cards/${name.replace(' ', '-')}.png`),
  });

  const scheduledCards = {
    quickLinksSettings: [
      { id: 'schedule', icon: 'schedule_medium', name: 'Schedule' },
      { id: 'speakers', icon: 'speakers', name: 'Speakers' },
      { id: 'exhibitors', icon: 'exhibitors', name: 'Exhibitors' },
      { id: 'venueMap', icon: 'map', name: 'Floor plan' },
      { id: id('page', 'handbook'), icon: 'info_small', name: 'Handbook' },
    ],
    links: {
      [card('weather')]: {
        ...web('weather', 'Will it rain on the terrace?', website('weather-office/terrace')),
        name: 'Weather',
      },
      [card('recipes')]: {
        ...web('recipes', 'Recipes for a hundred neighbours', website('fernlight/recipes')),
        displayOnHome: false,
      },
      [card('bikes')]: {
        ...web('bikes', 'Borrow a bike', website('fernlight/bikes')),
        displayOnHome: false,
      },
      [card('handbook')]: {
        id: card('handbook'),
        name: 'New here?',
        linkText: 'Read the visitor handbook',
        url: '',
        type: 'Plexa_Page',
        targetType: 'CUSTOM_PAGES',
        targetName: id('page', 'handbook'),
        displayOnHome: true,
        thumbnail: picture('cards/handbook.png'),
      },
    },
    linkGalleries: {
      [card('take home')]: {
        id: card('take home'),
        name: 'To take home',
        associatedLinks: [card('recipes'), card('bikes')],
        displayOnHome: true,
      },
    },
    videos: {
      [card('film')]: film('film', 'Last year in three minutes', true),
      [card('square')]: film('square', 'A square is built in a weekend'),
      [card('night bus')]: film('night bus', 'On the night bus'),
      [card('gardeners')]: film('gardeners', 'Meet the gardeners'),
    },
    videoGalleries: {
      [card('short films')]: {
        id: card('short films'),
        name: 'Short films',
        associatedVideos: [card('square'), card('night bus'), card('gardeners')],
        displayOnHome: true,
      },
    },
    systemCards: Object.fromEntries(
      sections.map((cardType) => [cardType, { id: card(cardType), cardType, range: wholeForum }]),
    ),
    cardsOrder: [
      card('surveys'),
      card('game'),
      card('appointments'),
      card('featuredSessions'),
      card('handbook'),
      card('discussions'),
      card('featuredSpeakers'),
      card('take home'),
      card('featuredSponsors'),
      card('film'),
      card('weather'),
      card('short films'),
      card('venueMap'),
    ],
  };

  return {
    type: 'HomeSchedulerConfig',
    id: eventId,
    eventId,
    settings: { scheduledCards, unscheduledCards: {} },
  };
}
