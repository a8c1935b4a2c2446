import german from '@/localization/catalogues/de-DE.json';
import { findVenueMap } from './floorPlans';
import { findQuickLinks, type LinkedPages } from './quickLinks';
import { countPendingRequests } from './todaysItems';

const plan = (id: string, fields = {}) => ({
  id,
  name: id,
  isVisible: true,
  image: { url: `${id}.png` },
  ...fields,
});

const pages: LinkedPages = {
  eventFeatures: { planning: { speakers: true } },
  isGameShown: false,
  isAttendeeListEnabled: true,
  floorPlans: [],
};

const hidden = { registrationTypeIds: [] };

test.each<[string, string[] | undefined, Partial<LinkedPages>, string[]]>([
  [
    'the usual ones, whoever may see them',
    undefined,
    { contentVisibility: { speakers: hidden } },
    ['speakers', 'attendees'],
  ],
  ['none for an empty list', [], {}, []],
  ['none without features', ['schedule'], { eventFeatures: null }, []],
  [
    'none to what is hidden',
    ['schedule', 'games', 'faq'],
    { contentVisibility: { allSessions: hidden } },
    ['faq'],
  ],
  ['the plain map without floor plans', ['venueMap'], {}, ['venueMap']],
  [
    'the oldest floor plan for the map, once',
    ['venueMap', 'old'],
    { floorPlans: [plan('old'), plan('new')] },
    ['old'],
  ],
  [
    'no other where that is hidden',
    ['venueMap', 'old', 'new'],
    { floorPlans: [plan('old', { isVisible: false }), plan('new')] },
    ['new'],
  ],
])('quick links: %s', (_, ids, changes, expected) => {
  const configured = ids?.map((id) => ({ id, icon: 'map' }));
  expect(findQuickLinks(configured, { ...pages, ...changes }, String).map(({ id }) => id)).toEqual(expected);
});

test("the usual quick links are in the attendee's language", () => {
  const [speakers] = findQuickLinks(undefined, pages, (key) => german[key as keyof typeof german]);
  expect(speakers?.name).toBe('Referenten');
});

test.each([
  ['the picture of the venue', [], 'venue.png'],
  ['nothing where no plan is featured', [plan('hall')], undefined],
  [
    'the first featured plan that is visible',
    [plan('cellar', { isFeatured: true, isVisible: false }), plan('hall', { isFeatured: true })],
    'hall.png',
  ],
])('the map shows %s', (_, floorPlans, expected) => {
  expect(findVenueMap(floorPlans, { imageURL: 'venue.png' })?.imageURL).toBe(expected);
});

test.each([
  [{}, 1],
  [{ attendeeAppointmentStatus: 'Tentative' }, 1],
  [{ attendeeAppointmentStatus: 'CONFIRMED' }, 0],
  [{ isRequester: true }, 0],
  [{ endTime: '2030-05-01T08:00:00.000Z' }, 0],
])('a request with %j counts as %i', (changes, expected) => {
  const request = {
    attendeeAppointmentStatus: 'PENDING',
    isRequester: false,
    endTime: '2030-05-01T10:00:00.000Z',
  };
  expect(countPendingRequests([{ ...request, ...changes }], new Date('2030-05-01T09:00:00.000Z'))).toBe(
    expected,
  );
});
