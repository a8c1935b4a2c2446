/*
 * Checks which pages `findMoreGroups` lists, and in which order, for small events that each differ
 * from a common one in a single respect.
 */
import { type EventWithPages, findMoreGroups } from './morePages';

const plan = (id: string, isVisible = true) => ({ id, name: id, isVisible });
/**
 * An empty list of registration types matches nobody, so the content is hidden from every user.
 */
const hidden = { registrationTypeIds: [] };

/**
 * `appConfig` is merged key by key, so a case that sets only `features` keeps the groups, the FAQ
 * and the venue map. The other fields of the event are replaced whole.
 */
function list(groups: string[][], { appConfig, ...others }: EventWithPages = {}): string {
  const pageGroups = groups.map((pages, position) => ({ id: String(position), name: 'Group', pages }));
  const event: EventWithPages = {
    eventFeatures: { planning: { speakers: true } },
    ...others,
    appConfig: {
      settings: { moreTab: { pageGroups } },
      customPages: { faq: { name: 'FAQ' } },
      venueMap: { name: 'Map' },
      ...appConfig,
    },
  };
  // Pages are joined by spaces and groups by bars: `faq speakers | venueMap` is two groups, the
  // first with two pages.
  return findMoreGroups(event)
    .map(({ pages }) => pages.map(({ pageId }) => pageId).join(' '))
    .join(' | ');
}

// `constructor` is a property of every plain object, so that case would fail if pages were looked
// up in one instead of a `Map`.
test.each<[string, string[][], EventWithPages, string]>([
  ['a standard page that no group names', [['faq'], ['venueMap']], {}, 'faq speakers | venueMap'],
  ['one that a group names', [['faq'], ['speakers']], {}, 'faq | speakers'],
  [
    'unknown pages, videos and an empty group',
    [['speakers'], ['gone', 'onDemand', 'constructor']],
    {},
    'speakers',
  ],
  ['one floor plan', [['venueMap']], { floorPlans: [plan('F1'), plan('F2', false)] }, 'F1 speakers'],
  ['two floor plans', [['venueMap']], { floorPlans: [plan('F1'), plan('F2')] }, 'floorPlans speakers'],
  ['hidden floor plans', [['venueMap']], { floorPlans: [plan('F1', false)] }, 'speakers'],
  [
    'a game that is switched on but missing',
    [[]],
    { appConfig: { features: { GAME: { isEnabled: true } } } },
    'speakers',
  ],
  ['a game', [[]], { game: {}, appConfig: { features: { GAME: { isEnabled: true } } } }, 'speakers games'],
  ['no record of features', [['faq']], { eventFeatures: null }, ''],
  [
    'everything hidden',
    [['faq']],
    { appConfig: { contentVisibility: { speakers: hidden, customPages: [{ id: 'faq', ...hidden }] } } },
    '',
  ],
])('the More tab with %s', (_case, groups, event, expected) => {
  expect(list(groups, event)).toBe(expected);
});
