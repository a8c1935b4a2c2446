/*
 * Visits the exhibitors by category, as a list, through search and through filters, then the
 * sponsors and the pages of one exhibitor. The filter stops come from one function, which repeats
 * the way to the filters and varies the group and the expected text.
 */
import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import type { App } from '../../support/app';
import type { Stops } from '../stop';

const spoke = fernlightId('exhibitor', 'spokeAndSons');
const PAGE = 'guide/exhibitors';

/**
 * The page is also visited without this press, to show the categories.
 */
const openList = ({ page }: App) => page.getByRole('tab', { name: 'Exhibitor list view' }).click();

/**
 * Builds a whole stop. Without a group it ends at the overview of filters, as in `filter('View
 * exhibitors')`.
 */
const filter = (shows: string, group?: string): Stops[string] => ({
  at: PAGE,
  async act(app) {
    const { page } = app;
    await openList(app);
    // Without `exact`, "Filter" would match longer texts too, such as "All filters".
    await page.getByText('Filter', { exact: true }).click();
    if (group) await page.getByText(group, { exact: true }).click();
  },
  shows,
});

export const stops: Stops = {
  categories: { at: PAGE, shows: 'Getting around' },
  list: { at: PAGE, act: openList, shows: 'Bees in Residence' },
  category: {
    at: PAGE,
    // Waits for an exhibitor of the category, since the category's own name is already on the
    // first page.
    act: (app) => app.press('View Category: Getting around'),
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
  links: {
    at: `guide/exhibitors/${spoke}/weblinks`,
    shows: { visitor: 'Log in', attendee: 'Offers for the forum' },
  },
};
