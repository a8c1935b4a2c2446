import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import type { Stops } from '../stop';

const spoke = fernlightId('exhibitor', 'spokeAndSons');
const LIST = 'guide/exhibitors?routeName=ExhibitorList';

const filter = (shows: string, group?: string): Stops[string] => ({
  at: LIST,
  async act({ page }) {
    await page.getByText('Filter', { exact: true }).click();
    if (group) await page.getByText(group, { exact: true }).click();
  },
  shows,
});

export const stops: Stops = {
  categories: { at: 'guide/exhibitors', shows: 'Getting around' },
  list: { at: LIST, shows: 'Bees in Residence' },
  category: {
    at: `guide/categoryExhibitors?categoryId=${fernlightId('exhibitor category', 'moving')}&categoryName=Getting%20around`,
    shows: 'Lastmeter',
  },
  search: {
    at: 'guide/exhibitorsSearch',
    act: ({ page }) => page.getByPlaceholder('Search exhibitors').fill('works'),
    shows: 'Polder Works',
  },
  filters: filter('View exhibitors'),
  levelFilter: filter('All filters', 'Sponsorship level'),
  boothFilter: filter('Has virtual meeting', 'Virtual meeting'),
  questionFilter: filter('Spare parts', 'What you can get'),
  sponsors: { at: 'guide/sponsors', shows: 'Civic Toolshed' },
  exhibitor: { at: `guide/exhibitor/${spoke}`, shows: 'Exhibitor, Stand 1' },
  contact: { at: `guide/exhibitors/${spoke}/contact`, shows: { visitor: 'Log in', attendee: 'Send' } },
  links: { at: `guide/exhibitors/${spoke}/weblinks`, shows: 'Offers for the forum' },
};
