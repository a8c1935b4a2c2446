import german from '@/localization/catalogues/de-DE.json';
import { findQuickLinks, type LinkedPages } from './quickLinks';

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
    'the default ones, regardless of their visibility',
    undefined,
    { contentVisibility: { speakers: hidden } },
    ['speakers', 'attendees'],
  ],
  ['none for an empty list', [], {}, []],
  ['none without features', ['schedule'], { eventFeatures: null }, []],
  [
    'none to hidden content',
    ['schedule', 'games', 'faq'],
    { contentVisibility: { allSessions: hidden } },
    ['faq'],
  ],
  ['the venue map if there are no floor plans', ['venueMap'], {}, ['venueMap']],
  [
    'the oldest floor plan instead of the map, without duplicates',
    ['venueMap', 'old'],
    { floorPlans: [plan('old'), plan('new')] },
    ['old'],
  ],
  [
    'nothing instead of the map if the oldest floor plan is hidden',
    ['venueMap', 'old', 'new'],
    { floorPlans: [plan('old', { isVisible: false }), plan('new')] },
    ['new'],
  ],
])('quick links: %s', (_, ids, changes, expected) => {
  const configured = ids?.map((id) => ({ id, icon: 'map' }));
  expect(findQuickLinks(configured, { ...pages, ...changes }, String).map(({ id }) => id)).toEqual(expected);
});

test('the default quick links are translated', () => {
  const [speakers] = findQuickLinks(undefined, pages, (key) => german[key as keyof typeof german]);
  expect(speakers?.name).toBe('Referenten');
});
